namespace Tests;

/// <summary>How a player reads a level for what there is to collect: the way over the platforms that brings the most.</summary>
public sealed class TreasureMap
{
    /// <summary>How far across the track he trusts himself to get in a hop of one row.</summary>
    private const float Stride = 12f;

    private readonly LevelPickup[] m_Pickups;
    private readonly PlatformReference[] m_Platforms;
    private readonly Dictionary<PlatformReference, float> m_WorthFrom = [];

    /// <summary>Reads the level that is loaded, as it is now.</summary>
    public TreasureMap()
    {
        SceneObject[] roots = [.. new[] { LevelDataBase.Path, "/Collectables" }.Select(SceneObject.Find).OfType<SceneObject>()];
        m_Pickups = [.. roots.SelectMany(root => root.GetInterfacesInChildren<LevelPickup>(true))
            .Where(pickup => !pickup.PickedUp && pickup.SceneObject.ActiveSelf && Worth(pickup) > 0)
            .OrderBy(pickup => pickup.Transform.Position.Z)];
        m_Platforms = m_Pickups.Length == 0 ? [] : [.. roots.SelectMany(root => root.GetInterfacesInChildren<PlatformReference>(true))
            .Where(platform => platform.Details is PlatformDetails { m_PlatformProperty: not (ePlatformProperty.Death or ePlatformProperty.Breakable) })];
    }

    /// <summary>What a hop that ends on this platform brings, with all that it leads to. A dead end is worth less than nothing.</summary>
    public float WorthOfHop(Vector3 from, PlatformReference to) =>
        m_Pickups.Length == 0 ? 0f : Along(from, to.Transform.Position).Sum(Worth) + WorthFrom(to);

    /// <summary>The pickups that a hop can take, front to back.</summary>
    public IEnumerable<LevelPickup> Along(Vector3 from, Vector3 to) => m_Pickups.Where(pickup =>
    {
        Vector3 place = pickup.Transform.Position;
        if (place.Z <= from.Z + 2f || place.Z > to.Z + 2f)
        {
            return false;
        }

        // In the middle of a hop there is time to swerve for something good, and he is high above the straight line.
        float share = Maths.InverseLerp(from.Z, to.Z, place.Z);
        float middle = 4f * share * (1f - share);
        Vector3 off = place - Vector3.Lerp(from, to, share);
        return MathF.Abs(off.X) < (Worth(pickup) > 1 ? 3f + 3f * middle : 2.5f) && off.Y > -1f && off.Y < 3.2f + 10f * middle;
    });

    private static int Worth(LevelPickup pickup) => pickup switch
    {
        PickupModelZimbling or PickupModelSecretRoute or PickupModelBlueCoin => 100,
        PickupModelCharacter => 0,
        PickupModelCoin => pickup.GetComponentInParent<PickupModelCoinRing>() == null ? 1 : 0,
        _ => 5,
    };

    private float WorthFrom(PlatformReference platform)
    {
        if (!m_WorthFrom.TryGetValue(platform, out float worth))
        {
            Vector3 from = platform.Transform.Position;
            float reach = ((PlatformDetails)platform.Details!).GetPrecalculateArc().JumpDistance;
            if (PlatformsAt(from.Z + reach).Length == 0 && PlayerController.Instance.ActivatedSkill is DashSkill dash)
            {
                reach = dash.RowsCount * RowData.Depth;
            }

            PlatformReference[] row = PlatformsAt(from.Z + reach);

            // A way of a fork keeps to itself. Beyond a gap that no dash clears he cannot tell what comes.
            int way = WayOf(platform);
            PlatformReference[] sameWay = [.. row.Where(next => way != 0 && WayOf(next) == way)];
            m_WorthFrom[platform] = worth = row.Length == 0 ? 0f : (sameWay.Length > 0 ? sameWay : row).Max(next =>
                WorthOfHop(from, next) - (MathF.Abs(next.Transform.Position.X - from.X) > Stride * reach / RowData.Depth ? 1000f : 0f));
        }

        return worth;
    }

    private PlatformReference[] PlatformsAt(float z) => [.. m_Platforms.Where(platform => MathF.Abs(platform.Transform.Position.Z - z) < RowData.Depth / 2)];

    private static int WayOf(PlatformReference platform) => platform.GetComponentInParent<BaseRow>()?.BranchIndex ?? 0;
}
