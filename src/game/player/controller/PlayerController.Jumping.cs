namespace Zimbler.Player;

// Leaving a platform: what it does to the hero, and which row he aims at. How he flies there is said in Flight.
public sealed partial class PlayerController
{
    /// <summary>Scales an arc's height by its length.</summary>
    [Authored] private Curve m_JumpArcScale = new();
    [Authored] private PlatformDetails m_DefaultPlatform = new();
    [Authored] private PlatformDetails m_DefaultBossPlatform = new();

    private PlatformDetails? m_CurrentPlatform;
    private SceneObject? m_LastJumpedObject;
    private Flight m_Flight = null!;
    private bool m_StopJumping;

    /// <summary>Set to make the hero stand still after his next landing.</summary>
    public bool StopJumping
    {
        set => m_StopJumping = value;
    }

    /// <summary>The hero's height above where his arc began.</summary>
    public float JumpArcHeight => m_Flight.HeightAboveStart;

    /// <summary>Starts the next arc from the hero's present height.</summary>
    /// <param name="details">The kind of platform he leaves; the default platform when not known.</param>
    /// <param name="platform">The object he landed on; nothing when he takes off from a stand.</param>
    public void SetJumpPlatform(PlatformDetails? details, SceneObject? platform)
    {
        details ??= LevelType == LevelType.Boss ? m_DefaultBossPlatform : m_DefaultPlatform;
        if (details.m_PlatformProperty == ePlatformProperty.Breakable)
        {
            return;
        }

        bool isDash = details.m_ArcType == eArcType.Dash;
        if (!isDash)
        {
            EndDash();
        }

        if (!ApplyPlatformProperty(details.m_PlatformProperty, platform))
        {
            m_Flight.StartOver();
            return;
        }

        m_CurrentPlatform = details;
        PrecalculateArc arc = details.GetPrecalculateArc();
        float landing = m_Flight.Height;
        bool viewMayDip = true;
        if (LevelHasRows)
        {
            AdvanceRows(details.m_ArcType, platform);
            landing = Track.RowNext.m_Height;
            viewMayDip = Track.RowNext.m_BranchIndex != 0;
        }

        if (isDash)
        {
            arc.JumpDistance = DashLength;
            m_Flight.TurnInto(arc, landing, viewMayDip);
        }
        else
        {
            m_Flight.TakeOff(arc, landing, isLeap: details.m_ArcType is eArcType.TrampolineX2 or eArcType.TrampolineX2_15, viewMayDip);
        }
    }

    /// <summary>Springs off whatever is under the hero into a plain, level arc. The rows stay as they are.</summary>
    public void SetJumpBounce()
    {
        m_CurrentPlatform = m_DefaultPlatform;
        m_Flight.Bounce(m_CurrentPlatform.GetPrecalculateArc());
    }

    /// <summary>Answers whether the platform sends the hero on to the next row.</summary>
    private bool ApplyPlatformProperty(ePlatformProperty property, SceneObject? platform)
    {
        switch (property)
        {
            case ePlatformProperty.Flip:
                return LeaveFlipPlatform(platform);
            case ePlatformProperty.Death:
                KillPlayer(ePlayerDeaths.Explode);
                break;
            case ePlatformProperty.Finish:
                LevelSummary();
                break;
            case ePlatformProperty.Checkpoint when platform != null:
                ReachCheckpoint(platform);
                break;
        }

        return true;
    }

    private bool LeaveFlipPlatform(SceneObject? platform)
    {
        PlatformFlip? flip = platform != null ? platform.GetComponentInParent<PlatformFlip>() : null;
        switch (flip != null ? flip.SideType : ePlatformProperty.None)
        {
            case ePlatformProperty.Breakable:
                return false;
            case ePlatformProperty.Death:
                KillPlayer(ePlayerDeaths.Explode);
                return false;
            default:
                Track.FlipPlatforms();
                return true;
        }
    }

    private void ReachCheckpoint(SceneObject platform)
    {
        ScoreAwarder? awarder = platform.GetComponent<ScoreAwarder>();
        if (awarder != null)
        {
            awarder.Award(platform.Transform.Position, -1);
        }

        CheckpointActive = true;
        m_CheckpointStartPos = platform.Transform.Position;
        Game.LevelCheckPoint();
        m_TimeAtCheckpoint = m_TimeSinceLevelBegan;
        NotifyActionChanged(eAction.Checkpoint);
    }

    private void AdvanceRows(eArcType arc, SceneObject? platform)
    {
        if (arc == eArcType.Dash)
        {
            Dash();
        }
        else if (platform != null)
        {
            DashChangePlatform? change = platform.GetComponentInParent<DashChangePlatform>();
            m_LastJumpedObject = change != null && change.GoToNewRow ? change.GetPlatformOfNewRow() : platform;

            // Who comes down on the near edge is on that row, too.
            float place = m_CurrentLanePosition.Z + RowData.Depth / 2f;
            bool isOneRow = arc is eArcType.Normal or eArcType.Finish or eArcType.Trampoline;
            Track.IncrementRow(platform, place, isOneRow ? 1 : 2);
        }
    }
}
