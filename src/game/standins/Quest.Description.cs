namespace Zimbler.Quests;

// While no panel words a mission, the kind of its task describes it.
public abstract partial class Quest
{
    public string TranslatedSimpleDescriptionWithTagsAndRestrictions(Colour colour) => QuestType.ToString();
}
