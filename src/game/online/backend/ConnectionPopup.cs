/*
 * Shows a connection message with up to two buttons, whose callbacks the opener supplies. The
 * popup has to be pushed first and set up afterwards, because OnPushedToStack clears both
 * callbacks so that none is left from an earlier showing.
 */
namespace Zimbler.Online;

/// <summary>Tells the player that the network is away. Each button shows only when there is something for it to do.</summary>
public sealed class ConnectionPopup : UIPanel
{
    [Authored] private Label m_PopupText = null!;
    [Authored] private SceneObject m_ButtonTryAgain = null!;
    [Authored] private SceneObject m_ButtonClose = null!;

    private Action? m_TryAgainButtonCallback;
    private Action? m_CloseButtonCallback;

    public override void OnPushedToStack() => m_TryAgainButtonCallback = m_CloseButtonCallback = null;

    public void InitialSetup(string text, Action? tryAgain, Action? close)
    {
        (m_TryAgainButtonCallback, m_CloseButtonCallback) = (tryAgain, close);
        m_ButtonTryAgain.SetActive(tryAgain != null);
        m_ButtonClose.SetActive(close != null);
        SetPopupText(text);
    }

    public void SetPopupText(string text) => m_PopupText.Text = text;

    [Callable]
    public void ButtonEvent_YesButton()
    {
        // While the network is still away the press does nothing, and the popup stays open for
        // another try.
        if (Application.Reachability != Reachability.None)
        {
            PopThen(m_TryAgainButtonCallback);
        }
    }

    [Callable]
    public void ButtonEvent_NoButton() => PopThen(m_CloseButtonCallback);
}
