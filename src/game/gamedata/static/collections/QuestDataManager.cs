namespace Zimbler.Data;

/// <summary>The definitions of all missions and story tasks.</summary>
public sealed class QuestDataManager : StaticDataManagerBase<QuestDataManager, QuestDataManagerCache>
{
    /// <summary>True from the end of the first refresh on.</summary>
    public bool DataValid { get; private set; }

    public IEnumerable<Quest> AllQuests => Cache.Quests;

    public int MissionSkipGemCost => Cache.MissionSkipGemCost;

    public int GetQuestXPReward(Quest.eQuestXPType type, int level) => Cache.XPEarned(type, level);

    public override void InitializeManager()
    {
        base.InitializeManager();
        foreach (var quest in AllQuests)
        {
            quest.OnPostLoad();
        }
        DataValid = true;
    }
}
