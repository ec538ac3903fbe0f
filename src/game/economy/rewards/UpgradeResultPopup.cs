namespace Zimbler.Economy;

/// <summary>The engineer's word on the upgrade of a room, such as why it cannot be made.</summary>
public sealed class UpgradeResultPopup : UIPanel
{
    [Authored] private Label m_PopupText = null!;

    private Action? m_ButtonCallback;

    public void InitialSetup(string text, Action? callback)
    {
        SetPopupText(text);
        m_ButtonCallback = callback;
    }

    public void SetPopupText(string text) => m_PopupText.Text = text;

    public override void OnPushedToStack() => InitialSetup("", null);

    [Callable]
    public void ButtonEvent_OkButton() => PopThen(m_ButtonCallback);
}
