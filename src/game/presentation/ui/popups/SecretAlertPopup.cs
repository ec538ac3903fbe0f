namespace Zimbler.Presentation;

/// <summary>Cheers for a moment when the hero has found a secret.</summary>
public sealed class SecretAlertPopup : IntroOutroPanel
{
    [Authored] private float m_Duration = 2f;

    private float m_CurrentTimeOnScreen;

    public override void OnPushedToStack() => m_CurrentTimeOnScreen = 0f;

    // Covered during its outro, it goes at once.
    public override void OnLostFocus() => InactiveState();

    protected override void OnFrame()
    {
        if (CurrentState == PanelStates.Active && (m_CurrentTimeOnScreen += Time.DeltaTime) >= m_Duration)
        {
            PanelOutro();
        }
    }

    protected override void ActiveStateStart()
    {
    }

    protected override void InactiveStateStart()
    {
    }
}
