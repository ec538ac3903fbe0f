namespace Zimbler.Presentation;

/// <summary>A hint beside the track. The game runs on slowly, and only its button takes presses, so the player can still steer.</summary>
public sealed class TutorialPopup : UIPanel
{
    public const float TimeScale = 0.25f;

    [Authored] private Label m_PopupText = null!;
    [Authored] private Transform m_PopupImageParent = null!;
    [Authored] private Button m_DismissButton = null!;

    private float m_Duration;
    private float m_CurrentTimeOnScreen;

    public override void OnPushedToStack() => Generic.DestroyChildren(m_PopupImageParent);

    // It also leaves with the whole stack, at a death.
    public override void OnPoppedFromStack()
    {
        ZimbleSkill.ActionSkillSwipe -= ClosePopup;
        if (Time.Scale == TimeScale)
        {
            Time.Scale = 1;
        }
    }

    /// <summary>The duration is in real seconds. The callback is never called: the game goes on by itself.</summary>
    public void InitialSetup(string lPopupText, SceneObject? lPopupImage, float lDuration, Action? lButtonCallback)
    {
        SetPopupText(lPopupText);
        SetPopupImage(lPopupImage);
        (m_Duration, m_CurrentTimeOnScreen) = (lDuration, 0);
        DismissButtonActivated(true);
        Time.Scale = TimeScale;
    }

    public void SetPopupText(string lText)
    {
        m_PopupText.Text = lText;
        m_PopupText.SceneObject.SetActive(lText != "");
    }

    public void SetPopupImage(SceneObject? template) => template?.Copy(m_PopupImageParent);

    // The picture's place is smaller in a tall window.
    protected override void OnLateFrame()
    {
        if (m_PopupImageParent.Children is [.., var picture] && picture.GetComponent<RectTransform>() is { Size.X: > 0f } drawn)
        {
            picture.LocalScale = new Vector3(m_PopupImageParent.GetComponent<RectTransform>()!.Size.X / drawn.Size.X);
        }
    }

    public void DismissButtonActivated(bool value) => m_DismissButton.SceneObject.SetActive(value);

    /// <summary>Closes it, if it has been shown for at least so many seconds.</summary>
    [Callable]
    public void ButtonEvent_Dismiss(float l_timer)
    {
        if (m_CurrentTimeOnScreen >= l_timer)
        {
            ClosePopup();
        }
    }

    public void ClosePopup() => PopSelf();

    // It waits under another panel and in a pause, which would bring the slow time back when it ends.
    protected override void OnFrame()
    {
        if (Focued && Time.Scale > 0 && (m_CurrentTimeOnScreen += Time.UnscaledDeltaTime) >= m_Duration)
        {
            ClosePopup();
        }
    }
}
