/*
 * Finds colliders around the hero by tag and has the PickupAttract on each match pull it in. Two
 * paths end in Attract: AttractOnLanding makes single pulls, with radii from the landing boost or
 * the authored fields, while UpdateConstantMagnet pulls in each running sub-step as long as a
 * ConstantMagnet is active. Only the constant path respects checkpoints, so it refreshes the
 * cached next checkpoint before it pulls. Both paths share one collider buffer, whose contents
 * count only within a single Attract call.
 */
namespace Zimbler.Player;

// Pickups near the hero fly to him: at each landing, and all the time with the magnet boost.
public sealed partial class PlayerController
{
    private const string CoinTag = "Pickup_CoinSmall";
    private const float LandingPull = 100f;

    [Authored] private float m_CoinAttractionRadius = 3f;
    [Authored] private float m_CollectableAttractionRadius = 3f;

    private Collider[] m_Nearby = new Collider[64];

    /// <summary>How far along the track the next checkpoint lies, as seen from this row.</summary>
    private float m_NextCheckpoint = float.PositiveInfinity;
    /// <summary>
    /// Starts as null beside an infinite distance, so while there is no current row the search is
    /// skipped and nothing ahead is cut off.
    /// </summary>
    private RowData? m_NextCheckpointRow;

    public void LandingAttraction(float coinRadius, float collectableRadius)
    {
        Attract(collectableRadius, LayerMask.Everything, LandingPull, static tag => IsPickup(tag) && tag != CoinTag);
        Attract(coinRadius, LayerMask.Everything, LandingPull, static tag => tag == CoinTag);
        // Comes on top of the two pulls above: a near pickup gets a second Attract call, with 5000
        // instead of 100. Coins are included, since their tag contains "Pickup" as well.
        if (Game.UseSuperMagnet)
        {
            Attract(1000f, LayerMask.Everything, 5000f, IsPickup);
        }
    }

    private static bool IsPickup(string tag) => tag.Contains("Pickup", StringComparison.Ordinal);

    private void AttractOnLanding()
    {
        if (BoostManager.Active<LandingMiniMagnet>() is { } magnet)
        {
            LandingAttraction(magnet.CoinMagnetRadius, magnet.CollectableMagnetRadius);
        }
        else
        {
            LandingAttraction(m_CoinAttractionRadius, m_CollectableAttractionRadius);
        }
    }

    private void UpdateConstantMagnet()
    {
        if (BoostManager.Active<ConstantMagnet>() is not { } magnet)
        {
            return;
        }

        FindNextCheckpoint();
        // Grows with running speed: an AttractionStrength of 2 at velocity 23 drags with 46.
        float strength = magnet.AttractionStrength * m_CurrentVelocity;
        Attract(magnet.CollectableMagnetRadius, LayerMask.Everything, strength,
            static tag => IsPickup(tag) && tag is not (CoinTag or "Pickup_SecretRoute"), constant: true);
        Attract(magnet.CoinMagnetRadius, HeroLayers.Coins, strength, static tag => tag == CoinTag, constant: true);
    }

    /// <summary>What lies before the last checkpoint or beyond the next one is there again after a death, and would be counted twice.</summary>
    private bool IsOnThisSideOfCheckpoints(float place) =>
        (!CheckpointActive || place >= m_CheckpointStartPos.Z) && place <= m_NextCheckpoint;

    /// <summary>Searches only when he is in another row, or past the checkpoint that it has found before.</summary>
    private void FindNextCheckpoint()
    {
        float here = m_ModelPosition.Position.Z;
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
                // Checkpoints level with him or behind are passed over. At 100, with checkpoints
                // at 80, 150 and 120, the result is 120; with none ahead it stays infinite.
                m_NextCheckpoint = place > here ? MathF.Min(place, m_NextCheckpoint) : m_NextCheckpoint;
            }
        }
    }

    private void Attract(float radius, LayerMask layers, float strength, Func<string, bool> wantsTag, bool constant = false)
    {
        int count;
        // A full buffer may have cut the result short, so the query is repeated with twice the
        // room, 64 then 128, until a slot stays free. The larger buffer is kept for later calls.
        while ((count = Physics.OverlapSphere(m_ModelPosition.Position, radius, layers, m_Nearby)) == m_Nearby.Length)
        {
            m_Nearby = new Collider[count * 2];
        }

        foreach (Collider collider in m_Nearby.AsSpan(0, count))
        {
            // The tag is tested first to spare the component lookup; a match without a
            // PickupAttract gives null and is skipped below.
            PickupAttract? pull = wantsTag(collider.SceneObject.Tag) ? collider.GetComponent<PickupAttract>() : null;
            if (constant)
            {
                if (IsOnThisSideOfCheckpoints(collider.Transform.Position.Z))
                {
                    pull?.Drag(m_ModelPosition, strength);
                }
            }
            else
            {
                pull?.Attract(m_ModelPosition, strength);
            }
        }
    }
}
