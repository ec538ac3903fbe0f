namespace Zimbler.Lifecycle;

/// <summary>
/// Shows how to steer to a player who lets the hero run straight on, until he has steered some way, and then not again
/// while the game runs. Whoever steers by himself, or because a card has told him, never sees it.
/// </summary>
public sealed class SteeringHint : Component
{
    private const float FadeSeconds = 0.4f;

    [Authored] private CanvasGroup m_Group = null!;
    [Authored] private float m_UnitsToLearn = 6f;
    [Authored] private float m_SecondsToWait = 5f;

    /// <summary>It comes up in the same place.</summary>
    [Authored] private SceneObject m_Toast = null!;

    private float m_UnitsSteered;
    private float m_SecondsStraight;
    private bool m_IsAtALoss;

    /// <summary>Where the hero was a frame ago, if he was running.</summary>
    private float? m_LastLane;

    protected override void OnEnable()
    {
        m_Group.Alpha = 0f;
        m_LastLane = null;
    }

    protected override void OnFrame()
    {
        float? lane = PlayerController.Instance is { GameRunning: true } hero ? hero.CurrentLane : null;
        float steered = MathF.Abs(lane - m_LastLane ?? 0f);
        m_UnitsSteered += steered;
        m_SecondsStraight = steered > 0f ? 0f : m_SecondsStraight + (lane != null ? Time.DeltaTime : 0f);
        m_IsAtALoss |= m_SecondsStraight > m_SecondsToWait;
        m_LastLane = lane;
        bool needed = m_IsAtALoss && m_UnitsSteered < m_UnitsToLearn && PlayerController.Instance is not { LevelHasRows: false }
            && UIManager.Instance.TopPanel is not TutorialPopup && !m_Toast.ActiveSelf;
        m_Group.Alpha = Maths.MoveTowards(m_Group.Alpha, needed ? 1f : 0f, Time.UnscaledDeltaTime / FadeSeconds);
    }
}
