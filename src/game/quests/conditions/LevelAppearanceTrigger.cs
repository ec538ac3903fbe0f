namespace Zimbler.Quests;

/// <summary>A condition on one level of the regular systems.</summary>
public abstract class LevelAppearanceTrigger : QuestAppearanceTrigger
{
    private LevelDefinition m_Level;

    public LevelDefinition Level => m_Level;
}
