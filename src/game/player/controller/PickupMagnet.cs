namespace Zimbler.Player;

/// <summary>Makes pickups near the hero fly to him.</summary>
public sealed class PickupMagnet(PlayerController hero)
{
    private const string CoinTag = "Pickup_CoinSmall";
    private const float LandingPull = 100f;

    private Collider[] m_Nearby = new Collider[64];

    /// <summary>How far along the track the next checkpoint lies, as seen from this row.</summary>
    private float m_NextCheckpoint = float.PositiveInfinity;
    private RowData? m_NextCheckpointRow;

    private static GeneratedTrackManager Track => GeneratedTrackManager.Instance;

    public void PullOnLanding(float coinRadius, float collectableRadius)
    {
        Attract(collectableRadius, LandingPull, static tag => IsPickup(tag) && tag != CoinTag);
        Attract(coinRadius, LandingPull, static tag => tag == CoinTag);
        if (GameController.Instance.UseSuperMagnet)
        {
            Attract(1000f, 5000f, IsPickup);
        }
    }

    /// <summary>
    /// The boost's pull, in every step. It leaves secret routes to be found, and what is not on this side of the checkpoints:
    /// that is there again after a death, and would be counted twice.
    /// </summary>
    /// <param name="boost">Its radii and strength.</param>
    /// <param name="lastCheckpoint">How far along the track the checkpoint lies from which he would go on.</param>
    public void PullAllTheTime(ConstantMagnet boost, float lastCheckpoint)
    {
        FindNextCheckpoint();
        float strength = boost.AttractionStrength * hero.CurrentVelocity;
        Drag(boost.CollectableMagnetRadius, LayerMask.Everything, strength, lastCheckpoint,
            static tag => IsPickup(tag) && tag is not (CoinTag or "Pickup_SecretRoute"));
        Drag(boost.CoinMagnetRadius, HeroLayers.Coins, strength, lastCheckpoint, static tag => tag == CoinTag);
    }

    private static bool IsPickup(string tag) => tag.Contains("Pickup", StringComparison.Ordinal);

    /// <summary>Searches only when he is in another row, or past the checkpoint that it has found before.</summary>
    private void FindNextCheckpoint()
    {
        float here = hero.ModelPosition.Position.Z;
        if (Track.RowCurrent == m_NextCheckpointRow && here < m_NextCheckpoint)
        {
            return;
        }

        (m_NextCheckpointRow, m_NextCheckpoint) = (Track.RowCurrent, float.PositiveInfinity);
        if (LevelHelpers.GetLevelRoot() is { } level)
        {
            foreach (ScoreAwarder checkpoint in level.GetCheckPoints())
            {
                float place = checkpoint.Transform.Position.Z;
                m_NextCheckpoint = place > here ? MathF.Min(place, m_NextCheckpoint) : m_NextCheckpoint;
            }
        }
    }

    private void Attract(float radius, float strength, Func<string, bool> wantsTag)
    {
        foreach (Collider collider in Around(radius, LayerMask.Everything))
        {
            if (wantsTag(collider.SceneObject.Tag))
            {
                collider.GetComponent<PickupAttract>()?.Attract(hero.ModelPosition, strength);
            }
        }
    }

    private void Drag(float radius, LayerMask layers, float strength, float lastCheckpoint, Func<string, bool> wantsTag)
    {
        foreach (Collider collider in Around(radius, layers))
        {
            float place = collider.Transform.Position.Z;
            if (wantsTag(collider.SceneObject.Tag) && place >= lastCheckpoint && place <= m_NextCheckpoint)
            {
                collider.GetComponent<PickupAttract>()?.Drag(hero.ModelPosition, strength);
            }
        }
    }

    private Span<Collider> Around(float radius, LayerMask layers)
    {
        int count;
        while ((count = Physics.OverlapSphere(hero.ModelPosition.Position, radius, layers, m_Nearby)) == m_Nearby.Length)
        {
            m_Nearby = new Collider[count * 2];
        }

        return m_Nearby.AsSpan(0, count);
    }
}
