namespace Zimbler.Quests;

/// <summary>Someone of the crew says a line.</summary>
public sealed class StoryQuestCharacterDialogue : InspectableStoryQuestAction
{
    private InspectorLocalisation m_CollectionText;
    private ShipHubController.ShipCharacters m_Character;
    private string? m_OverrideText;

    public StoryQuestCharacterDialogue()
    {
    }

    public StoryQuestCharacterDialogue(ShipHubController.ShipCharacters character, string text) =>
        (m_Character, m_OverrideText) = (character, text);

    public string CollectionText => m_OverrideText ?? m_CollectionText.LocalisedText;

    public ShipHubController.ShipCharacters Character => m_Character;

    internal string? TextKey => m_CollectionText.Key;
}
