/*
 * Holds a holiday's authored texts and pictures, and opens the popup that shows them. It passes
 * itself along, and the popup reads what it needs through the properties.
 */
namespace Zimbler.Quests;

/// <summary>A holiday's intro: one page that says how its presents are had.</summary>
public sealed class DailyRewardEventIntroUICreator : Component, IEventIntroUICreator
{
    [Authored] private InspectorLocalisation m_Title;
    [Authored] private InspectorLocalisation m_MainText;
    [Authored] private InspectorLocalisation m_Instructions;
    [Authored] private Sprite? m_MainImage;
    [Authored] private Sprite? m_GiftIcon;
    [Authored] private SceneObject? m_EffectsTemplate;

    public string TitleText => m_Title.LocalisedText;

    public string MainText => m_MainText.LocalisedText;

    public string Instructions => m_Instructions.LocalisedText;

    public Sprite? MainImage => m_MainImage;

    public Sprite? GiftIcon => m_GiftIcon;

    public SceneObject? EffectsTemplate => m_EffectsTemplate;

    /// <summary>
    /// EventBase finds this through GetComponent, so it must be on the event's own object. The
    /// callback is only handed on here; the popup uses it when its button is clicked.
    /// </summary>
    public void ShowEventIntroUI(EventBase liveEvent, Action? callback) =>
        UIManager.Instance.Push<DailyRewardEventIntroPopup>()?.Initialise(liveEvent, this, callback);
}
