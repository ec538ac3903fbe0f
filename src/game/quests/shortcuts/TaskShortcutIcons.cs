namespace Zimbler.Quests;

/// <summary>The pictures of the strip's tasks, in the order of <see cref="StoryQuestData.eIconType"/>.</summary>
public sealed class TaskShortcutIcons : Asset
{
    [Authored] private Sprite[] m_Icons = [];

    public Sprite GetSprite(StoryQuestData.eIconType icon) => m_Icons[(int)icon];
}
