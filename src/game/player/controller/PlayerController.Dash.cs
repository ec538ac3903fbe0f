namespace Zimbler.Player;

// The long leap over several rows, as far as arcs and rows are concerned.
public sealed partial class PlayerController
{
    private readonly List<Vector3> m_FinishLandPosition = [];
    private readonly PlatformDetails m_dashPlatformDetails = new() { m_ArcType = eArcType.Dash };

    [Authored] private AudioPoolClip m_AudioDash = new();

    private DashSkill m_DashSkill = null!;
    private bool m_InDashSkill;

    public bool InDash => m_InDashSkill;

    private float DashLength => m_DashSkill.RowsCount * RowData.Depth;

    /// <summary>Not so on a ride or in an arena, where a dash would never land.</summary>
    public bool LevelHasRows => LevelType == LevelType.General;

    /// <summary>Marks a place where the level ends, which a dash must not overshoot.</summary>
    public void AddFinishPointPosition(Vector3 position) => m_FinishLandPosition.Add(position);

    public void ResetFinishPointsPosition() => m_FinishLandPosition.Clear();

    /// <summary>Turns the hop that he is in into a dash, unless it is one already or the finish is too near.</summary>
    public bool DashSkill()
    {
        if (m_InDashSkill || !LevelHasRows || m_FinishLandPosition.Exists(finish => Vector3.Distance(finish, m_ModelPosition.Position) < DashLength))
        {
            return false;
        }

        SkillEvents("JetPack");
        SetJumpPlatform(m_dashPlatformDetails, m_LastJumpedObject);
        m_AudioDash.PlayClip();
        Cameras.DoCameraFOVPulse(9f, 0.15f, 0.6f);
        return true;
    }

    private void Dash()
    {
        m_InDashSkill = true;
        m_Flight.PassMissedLanding(DashLength);

        // The rows count from the take-off. In the first hop of a run he has landed on nothing yet.
        SceneObject? from = m_LastJumpedObject != null ? m_LastJumpedObject : Track.RowCurrent?.m_Instance;
        if (from != null)
        {
            Track.IncrementRow(from, m_CurrentLanePosition.Z - m_Flight.Distance + RowData.Depth / 2f, m_DashSkill.RowsCount);
        }

        m_ScoreAwarder.SetDashSpeed(m_DashSkill.SpeedBoost);
    }

    private void EndDash()
    {
        if (m_InDashSkill)
        {
            m_InDashSkill = false;
            m_AudioDash.Stop();
            m_ScoreAwarder.FinishDashSpeed();
        }

        JetPack.Instance.DeactivateJetPack();
    }
}
