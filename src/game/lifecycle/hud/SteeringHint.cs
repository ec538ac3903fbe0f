namespace Zimbler.Lifecycle;

/// <summary>Shows how to steer until the player has done so for a moment, and then not again while the game runs.</summary>
public sealed class SteeringHint : Component
{
    private const float FadeSeconds = 0.4f;

    [Authored] private CanvasGroup m_Group = null!;
    [Authored] private float m_SecondsToLearn = 0.8f;

    private float m_SecondsSteered;

    private static bool IsSteering =>
        PlayerController.Instance is { GameRunning: true, StopPlayerInput: false }
        && (Input.Axis("Horizontal") != 0f || (InputManager.touchCount > 0 && InputManager.GetTouch(0)!.phase == TouchPhase.Moved));

    protected override void OnEnable() => m_Group.Alpha = 0f;

    protected override void OnFrame()
    {
        m_SecondsSteered += IsSteering ? Time.DeltaTime : 0f;
        m_Group.Alpha = Maths.MoveTowards(m_Group.Alpha, m_SecondsSteered < m_SecondsToLearn ? 1f : 0f, Time.DeltaTime / FadeSeconds);
    }
}
