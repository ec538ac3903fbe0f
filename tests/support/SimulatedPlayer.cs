namespace Tests;

/// <summary>
/// Plays with the mouse: after every landing he takes a fresh grip in the middle of the window and drags along the pickups of
/// his hop to a safe platform of the next row: the one that leads to most, or else the nearest. Call <see cref="Steer"/> before each frame.
/// </summary>
public sealed class SimulatedPlayer
{
    /// <summary>The share of the gap to the finger's target that the hero closes in a second, as a rate.</summary>
    private const float HeroEagerness = 2.6f;

    private readonly List<Collider> m_Colliders = [];
    private RowData? m_Row;
    private TreasureMap? m_Map;
    private Vector3 m_TakeOff;
    private readonly Dictionary<PlatformReference, float> m_Worths = [];
    private bool m_Holding;
    private float m_GripX;

    private static PlayerController Hero => PlayerController.Instance;

    /// <summary>Switched off, he takes only what lies in his way.</summary>
    public bool Collects { get; set; } = true;

    public void Steer()
    {
        RowData? row = Hero.GameRunning && !Hero.StopPlayerInput ? GeneratedTrackManager.Instance.RowNext : null;
        if (row != m_Row)
        {
            m_Row = row;
            m_Map = Collects && row != null ? new TreasureMap() : null;
            m_TakeOff = Hero.CurrentPlayerPosition;
            m_Worths.Clear();
            Regrip();
        }

        if (row != null && ChoosePlatform(row) is Vector3 landing)
        {
            // He asks for more than the gap, so that the hero's easing is over the goal in time.
            Vector3 goal = NextPickup(landing) ?? landing.WithZ(row.m_Distance);
            float secondsLeft = MathF.Max(0.2f, (goal.Z - Hero.CurrentLanePosition.Z) / Hero.CurrentVelocity);
            float target = Hero.CurrentLane + (goal.X - Hero.CurrentLane) / (1f - MathF.Exp(-HeroEagerness * secondsLeft));
            InputFeed.PointerMoved(0, Pixel((target - m_GripX) / DragOneToOneControlScheme._moveScalar));
        }
    }

    /// <summary>Frees the mouse for something else. The next <see cref="Steer"/> takes a new grip.</summary>
    public void LetGo()
    {
        m_Row = null;
        Regrip();
    }

    private static Vector2 Pixel(float fromMiddle) => new(Screen.Width * Maths.Clamp01(0.5f + fromMiddle), Screen.Height * 0.3f);

    private static bool IsSafe(Collider platform)
    {
        PlatformFlip? flip = platform.GetComponentInParent<PlatformFlip>();
        return platform.SceneObject.Layer == HeroLayers.Platforms && (flip == null || flip.SideType != ePlatformProperty.Death);
    }

    private void Regrip()
    {
        if (m_Holding)
        {
            InputFeed.PointerUp(0, Input.MousePosition);
        }

        m_Holding = m_Row != null;
        if (m_Holding)
        {
            m_GripX = Hero.CurrentLane;
            InputFeed.PointerDown(0, Pixel(0f));
        }
    }

    private Vector3? NextPickup(Vector3 landing) => m_Map?.Along(m_TakeOff, landing)
        .FirstOrDefault(pickup => pickup.CanPickup && pickup.Transform.Position.Z > Hero.CurrentLanePosition.Z)?.Transform.Position;

    private Vector3? ChoosePlatform(RowData row)
    {
        if (row.m_Instance == null)
        {
            return null;
        }

        // Before a fork the track aims at one of its ways, but he may take any.
        Transform? fork = m_Map != null && GeneratedTrackManager.Instance.RowCurrent?.m_BranchIndex != row.m_BranchIndex
            ? row.m_Instance.GetComponentInParent<BranchRootRow>()?.Transform : null;
        (fork ?? row.m_Instance.Transform).GetComponentsInChildren(m_Colliders);
        return m_Colliders
            .Where(platform => IsSafe(platform) && (fork == null || MathF.Abs(platform.Transform.Position.Z - row.m_Distance) < RowData.Depth / 2))
            .OrderByDescending(WorthOf)
            .ThenBy(platform => !platform.Transform.IsChildOf(row.m_Instance.Transform))
            .ThenBy(platform => MathF.Abs(platform.Transform.Position.X - m_GripX))
            .FirstOrDefault()?.Transform.Position;
    }

    private float WorthOf(Collider platform)
    {
        if (m_Map == null || platform.GetComponentInParent<PlatformReference>() is not { } placeholder)
        {
            return 0f;
        }

        return m_Worths.TryGetValue(placeholder, out float worth) ? worth : m_Worths[placeholder] = m_Map.WorthOfHop(m_TakeOff, placeholder);
    }
}
