/*
 * Opens the paged popup with an event's texts and pictures, which are paired by index.
 */
namespace Zimbler.Quests;

/// <summary>A guest's intro: some pages, each with a picture.</summary>
public sealed class StandardEventIntroUICreator : Component, IEventIntroUICreator
{
    [Authored] private InspectorLocalisation[] m_IntroTexts = [];
    [Authored] private SceneObject[] m_IntroImageTemplates = [];

    /// <summary>
    /// Looked up anew at each read, in the authored order, which is the order of the pages.
    /// </summary>
    public string[] IntroTexts => Array.ConvertAll(m_IntroTexts, text => text.LocalisedText);

    public void ShowEventIntroUI(EventBase liveEvent, Action? callback) =>
        UIManager.Instance.Push<EventIntroPopup>()?.InitialSetup(liveEvent, IntroTexts, m_IntroImageTemplates, callback);
}
