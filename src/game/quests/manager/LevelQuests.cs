namespace Zimbler.Quests;

/// <summary>The missions of each level, in the order in which their stars are earned.</summary>
public sealed class LevelQuests
{
    private ILookup<LevelDefinition?, Quest>? m_Missions;

    public static LevelQuests PopulateFromStaticData() => new() { m_Missions = QuestDataManager.Instance.AllQuests.ToLookup(quest => quest.MissionLevel) };

    public IReadOnlyList<Quest> GetAllQuestsForLevel(LevelDefinition level) => [.. m_Missions?[level] ?? []];
}
