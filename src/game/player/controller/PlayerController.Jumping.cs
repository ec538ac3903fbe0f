namespace Zimbler.Player;

// Leaving a platform: what it does to the hero, which row he aims at, and the arc that carries him there.
public sealed partial class PlayerController
{
    private const float RowDepth = 18f;

    /// <summary>Scales an arc's height by its length.</summary>
    [Authored] private Curve m_JumpArcScale = new();
    [Authored] private PlatformDetails m_DefaultPlatform = new();
    [Authored] private PlatformDetails m_DefaultBossPlatform = new();

    private PlatformDetails? m_CurrentPlatform;
    private SceneObject? m_LastJumpedObject;
    private CalculatedArc? m_JumpArc;
    private CalculatedArc? m_CameraArc;
    private float m_CurrentArcDistance;
    private float m_CurrentArcStartHeight;
    private float m_CurrentArcEndHeight;

    /// <summary>How much longer than usual this arc is, because the last landing came short of its row.</summary>
    private float m_CurrentArcDistanceOffset;
    private bool m_Decending;
    private bool m_StopJumping;

    /// <summary>Set to make the hero stand still after his next landing.</summary>
    public bool StopJumping
    {
        set => m_StopJumping = value;
    }

    /// <summary>The hero's height above where his arc began.</summary>
    public float JumpArcHeight => m_JumpArc == null ? 0f : HeightOn(m_JumpArc);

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

        m_CurrentArcStartHeight = m_PlayerPos.Y;
        if (details.m_ArcType != eArcType.Dash)
        {
            m_Decending = false;
            m_CurrentArcDistance = 0f;
            EndDash();
        }

        if (!ApplyPlatformProperty(details.m_PlatformProperty, platform))
        {
            return;
        }

        m_CurrentPlatform = details;
        float rise = 0f;
        if (LevelType == LevelType.General)
        {
            AdvanceRows(details.m_ArcType, platform);
            rise = (Track.RowNext?.m_Height ?? 0f) - m_CurrentArcStartHeight;
        }

        float endHeight = m_CurrentArcStartHeight + rise;
        m_RisingOrFalling = endHeight != m_CurrentArcEndHeight;
        m_CurrentArcEndHeight = endHeight;
        m_CameraMinHeight = Maths.RoundToInt(MathF.Min(m_CurrentArcStartHeight, endHeight));
        CalculateJumpArc(rise);
    }

    /// <summary>Springs off whatever is under the hero into a plain, level arc. The rows stay as they are.</summary>
    public void SetJumpBounce()
    {
        m_Decending = false;
        m_CurrentArcDistance = 0f;
        m_CurrentArcStartHeight = m_CurrentArcEndHeight = m_CameraMinHeight = m_PlayerPos.Y;
        m_CurrentPlatform = m_DefaultPlatform;
        CalculateJumpArc(0f);
    }

    private void CalculateJumpArc(float rise)
    {
        PrecalculateArc template = m_CurrentPlatform!.GetPrecalculateArc();
        m_JumpArc = template.RecalculateJumpArc(rise, reuse: m_JumpArc);
        m_CameraArc = template.RecalculateCameraArc(rise, reuse: m_CameraArc);
    }

    private float HeightOn(CalculatedArc arc) =>
        arc.EvaluateDistance(m_CurrentArcDistance, m_CurrentArcDistanceOffset)
        * m_JumpArcScale.Evaluate(m_CurrentArcDistanceOffset + RowDepth);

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
        if (platform != null)
        {
            DashChangePlatform? change = platform.GetComponentInParent<DashChangePlatform>();
            m_LastJumpedObject = change != null && change.GoToNewRow ? change.GetPlatformOfNewRow() : platform;
            Track.IncrementRow(platform, m_CurrentLanePosition.Z, 2);
            if (arc is eArcType.Normal or eArcType.Finish or eArcType.Trampoline)
            {
                Track.IncrementRow(platform, m_CurrentLanePosition.Z, 1);
            }

            m_InJumpingTrampoline |= arc == eArcType.TrampolineX2;
        }

        if (arc == eArcType.Dash)
        {
            Dash();
        }
    }
}
