/*
 * Holds one question and its two optional answers. A button takes the popup off the stack first
 * and then runs its callback, which may push another panel.
 */
namespace Zimbler.Presentation;

/// <summary>A question with Yes and No. The back key says No.</summary>
public sealed class AreYouSurePopup : UIPanel
{
    [Authored] private Label m_PopupText = null!;

    private Action? m_YesButtonCallback;
    private Action? m_NoButtonCallback;

    /// <summary>
    /// Drops the callbacks of a pooled instance's last use. Push runs this, so InitialSetup has to
    /// come after Push.
    /// </summary>
    public override void OnPushedToStack() => m_YesButtonCallback = m_NoButtonCallback = null;

    public void InitialSetup(string lPopupText, Action? lYesButtonCallback, Action? lNoButtonCallback)
    {
        (m_YesButtonCallback, m_NoButtonCallback) = (lYesButtonCallback, lNoButtonCallback);
        SetPopupText(lPopupText);
    }

    public void SetPopupText(string lText) => m_PopupText.Text = lText;

    [Callable]
    public void ButtonEvent_YesButton() => PopThen(m_YesButtonCallback);

    [Callable]
    public void ButtonEvent_NoButton() => PopThen(m_NoButtonCallback);
}
