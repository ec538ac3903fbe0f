namespace Zimbler.Presentation;

/// <summary>Says that a place is closed. Who has come all the way is praised instead, and promised nothing.</summary>
public sealed class ComingSoonPopup : UIPanel
{
    [Authored] private Label m_Title = null!;
    [Authored] private SceneObject m_ComingSoonObject = null!;
    [Authored] private SceneObject m_WellDoneObject = null!;

    private Action? m_ButtonCallback;

    public override void OnPushedToStack() => InitialSetup(false, null);

    public void InitialSetup(bool lShowWellDone, Action? lButtonCallback)
    {
        m_ButtonCallback = lButtonCallback;
        m_Title.Text = Texts.Of(lShowWellDone ? LocalisationEnum.ComingSoon_WellDone : LocalisationEnum.ComingSoon_Title);
        m_ComingSoonObject.SetActive(!lShowWellDone);
        m_WellDoneObject.SetActive(lShowWellDone);
    }

    [Callable]
    public void ButtonEvent_OkButton() => PopThen(m_ButtonCallback);
}
