namespace Zimbler.Online;

/// <summary>Tells the player that the network is away. Each button shows only when there is something for it to do.</summary>
public sealed class ConnectionPopup : UIPanel
{
    [Authored] private Label m_PopupText = null!;
    [Authored] private SceneObject m_ButtonTryAgain = null!;
    [Authored] private SceneObject m_ButtonClose = null!;

    /// <summary>How far each of two buttons is from the middle.</summary>
    [Authored] private float m_ButtonSpread = 135f;

    private Action? m_TryAgainButtonCallback;
    private Action? m_CloseButtonCallback;

    public override void OnPushedToStack() => m_TryAgainButtonCallback = m_CloseButtonCallback = null;

    public void InitialSetup(string text, Action? tryAgain, Action? close)
    {
        (m_TryAgainButtonCallback, m_CloseButtonCallback) = (tryAgain, close);
        Place(m_ButtonTryAgain, tryAgain != null, close != null ? m_ButtonSpread : 0f);
        Place(m_ButtonClose, close != null, tryAgain != null ? -m_ButtonSpread : 0f);
        SetPopupText(text);
    }

    public void SetPopupText(string text) => m_PopupText.Text = text;

    [Callable]
    public void ButtonEvent_YesButton()
    {
        if (Application.Reachability != Reachability.None)
        {
            Close(m_TryAgainButtonCallback);
        }
    }

    [Callable]
    public void ButtonEvent_NoButton() => Close(m_CloseButtonCallback);

    private static void Place(SceneObject button, bool shown, float x)
    {
        RectTransform rect = button.GetComponent<RectTransform>()!;
        rect.Position = rect.Position with { X = x };
        button.SetActive(shown);
    }

    private void Close(Action? callback)
    {
        if (PopSelf())
        {
            callback?.Invoke();
        }
    }
}
