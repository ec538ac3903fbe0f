namespace Zimbler.Data;

/// <summary>The player's state of every quest, and the order of the ship's task shortcuts.</summary>
[Version(0, 0, 4)]
public sealed partial class QuestSaveFile : File<QuestSaveFile>
{
    [Saved, Version(0, 0, 1)] private readonly OrderedDictionary<string, Quest.QuestUserData> m_QuestData = [];
    [Saved, Version(0, 0, 2)] private int m_AutoQuestXPToAward;
    [Saved, Version(0, 0, 4)] private readonly SerializableStringList m_TaskOrder = new();

    public QuestSaveFile()
        : base("sav05") => Providers.AddRange([SaveKeys.LocalCopy(SaveKeys.Quests), new GameSparksBlob()]);

    /// <summary>Unlike the look-ups by quest, this one makes no record for an unknown id.</summary>
    public bool HasQuestRewardBeenCollected(string questId) => m_QuestData.GetValueOrDefault(questId)?.RewardCollected ?? false;

    public void RegisterAutoQuestXP(int xp) => Set(ref m_AutoQuestXPToAward, m_AutoQuestXPToAward + xp);

    public void GetTaskOrder(List<string> order) => m_TaskOrder.GetStringList(order);

    public void SetTaskOrder(IEnumerable<string> order)
    {
        m_TaskOrder.Clear();
        m_TaskOrder.AddRange(order);
        IsDirty = true;
    }

    public override void Reset()
    {
        base.Reset();
        for (int i = 0; i < m_QuestData.Count; i++)
        {
            m_QuestData.SetAt(i, new Quest.QuestUserData());
        }

        m_TaskOrder.Clear();
    }
}
