namespace Zimbler.Presentation;

/// <summary>A text and one button.</summary>
public abstract class NoticePopup : UIPanel
{
    [Authored] private Label m_PopupText = null!;

    private Action? m_ButtonCallback;

    public override void OnPushedToStack() => m_ButtonCallback = null;

    public void InitialSetup(string lPopupText, Action? lButtonCallback)
    {
        m_ButtonCallback = lButtonCallback;
        SetPopupText(lPopupText);
    }

    public void SetPopupText(string lText) => m_PopupText.Text = lText;

    [Callable]
    public void ButtonEvent_OkButton() => PopThen(m_ButtonCallback);
}
