namespace Zimbler.Level;

/// <summary>Shows a tutorial when a trigger calls it, until the level has been played once.</summary>
public sealed class LevelTutorialActivator : Component
{
    public SceneObject? m_TutorialImage;
    public string m_TextEnum = "";

    /// <summary>In real seconds.</summary>
    public float m_TimeUntilDismiss;
    public bool m_ShowText;

    /// <summary>It has no button; the swipe for a skill closes it.</summary>
    public bool m_ExitInput;

    [Callable]
    public void TurnOnTutorialPopup()
    {
        if (LevelHelpers.HasBeenPlayed || UIManager.Instance.Push<TutorialPopup>() is not { } popup)
        {
            return;
        }

        string text = m_ShowText ? LocalisationManager.Instance.GetLocalisation(m_TextEnum) : "";
        popup.InitialSetup(text, m_TutorialImage, m_TimeUntilDismiss, static () => { });
        if (m_ExitInput)
        {
            ZimbleSkill.ActionSkillSwipe += popup.ClosePopup;
            popup.DismissButtonActivated(false);
        }
    }
}
