namespace Zimbler.Presentation;

/// <summary>Says that the galaxy ends here for now, with praise for those who have come all the way.</summary>
public sealed class ComingSoonPopup : UIPanel
{
    [Authored] private SceneObject m_WellDoneObject = null!;

    private Action? m_ButtonCallback;

    public override void OnPushedToStack() => InitialSetup(false, null);

    public void InitialSetup(bool lShowWellDone, Action? lButtonCallback)
    {
        m_ButtonCallback = lButtonCallback;
        m_WellDoneObject.SetActive(lShowWellDone);
    }

    [Callable]
    public void ButtonEvent_OkButton() => PopThen(m_ButtonCallback);
}
