namespace Zimbler.Player;

/// <summary>
/// A shadow that runs ahead of the hero to where he would come down if he were steered no further. In the middle of a hop
/// his own shadow has nothing to fall on; this one shows on the next platform as soon as he is in line with it.
/// </summary>
public sealed class LandingShadow : Component
{
    /// <summary>Above grass and rims, so that it falls on them too.</summary>
    private const float Lift = 0.5f;

    [Authored] private BlobShadow m_Shadow = null!;

    /// <summary>The shadow's strength by the way that is left. It hands over to the hero's own as he arrives.</summary>
    [Authored] private Curve m_StrengthByDistance = new();

    protected override void OnLateFrame()
    {
        PlayerController hero = PlayerController.Instance;
        if (hero is { GameRunning: true, LevelHasRows: true })
        {
            // Who has bounced off a creature is past the row that he was making for.
            RowData row = GeneratedTrackManager.Instance.RowNext;
            row = row.m_Distance < hero.CurrentLanePosition.Z ? GeneratedTrackManager.Instance.GetNextRow(row, 1) : row;
            Transform.Position = new Vector3(hero.CurrentLane, row.m_Height + Lift, row.m_Distance);
            m_Shadow.Strength = m_StrengthByDistance.Evaluate(row.m_Distance - hero.CurrentLanePosition.Z);
        }
        else
        {
            m_Shadow.Strength = 0f;
        }
    }
}
