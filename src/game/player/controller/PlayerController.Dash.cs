namespace Zimbler.Player;

// The long leap over several rows, as far as arcs and rows are concerned.
public sealed partial class PlayerController
{
    private readonly List<Vector3> m_FinishLandPosition = [];
    private DashSkill m_DashSkill = null!;
    private bool m_InDashSkill;

    /// <summary>Marks a place where the level ends, which a dash must not overshoot.</summary>
    public void AddFinishPointPosition(Vector3 position) => m_FinishLandPosition.Add(position);

    public void ResetFinishPointsPosition() => m_FinishLandPosition.Clear();

    private void Dash()
    {
        m_InDashSkill = m_InJumpingTrampoline = true;
        if (m_LastJumpedObject != null)
        {
            Track.IncrementRow(m_LastJumpedObject, m_CurrentLanePosition.Z, m_DashSkill.RowsCount);
        }

        m_ScoreAwarder.SetDashSpeed(m_DashSkill.SpeedBoost);
    }

    private void EndDash()
    {
        if (m_InDashSkill)
        {
            m_InDashSkill = false;
            m_ScoreAwarder.FinishDashSpeed();
        }

        JetPack.DeactivateJetPack();
    }
}
