/*
 * Holds the quest definitions, the daily challenges, the cost of skipping a mission and the
 * experience tables. HasContent and CheckContent both work on Quests, the array without its null
 * entries. XPEarned picks a table by kind of deed, then an entry by ship level. AddActionQuest and
 * AddActionDailyQuest build blank quests from m_QuestType and return them without adding them to
 * the arrays.
 */
namespace Zimbler.Quests;

/// <summary>The payload of <see cref="QuestDataManager"/>.</summary>
[JsonVersion("QuestDataManagerCache.v1")]
public sealed class QuestDataManagerCache : StaticDataCache
{
    private int m_MissionSkipGemCost = 20;
    private QuestXPEarned? m_QuestXPEarned;
    private Quest.eQuestType m_QuestType;
    [NotNull(Elements = true), MinSize(1), Validate] private Quest[]? m_Quests;
    [NotNull(Elements = true)] private DailyQuest[]? m_DailyQuests = [];

    public int MissionSkipGemCost => m_MissionSkipGemCost;

    /// <summary>
    /// OfType drops null entries as well as casting, so callers can read each quest without a null
    /// check.
    /// </summary>
    public IEnumerable<Quest> Quests => (m_Quests ?? []).OfType<Quest>();

    public override bool HasContent => Quests.Any();

    /// <summary>Levels count from 1; 0 for one outside the table.</summary>
    public int XPEarned(Quest.eQuestXPType type, int level) => m_QuestXPEarned?.TableOf(type)?.ElementAtOrDefault(level - 1) ?? 0;

    /// <summary>For tools that write quests: a blank one of the kind that is chosen in the data.</summary>
    public Quest? AddActionQuest() => Quest.Create<Quest>($"Quest{m_QuestType}");

    /// <summary>
    /// Null when no class fits m_QuestType. CreateDailyQuest sets the category first, so the blank
    /// quest passes the check in DailyQuest's constructor.
    /// </summary>
    public DailyQuest? AddActionDailyQuest() => AddActionQuest() is { } quest ? Quest.CreateDailyQuest(quest) : null;

    protected override void CheckContent(ValidationResultBuilder result) =>
        result.LogDuplicates(Quests, quest => quest.ID, quest => $"Quest ID used multiple times, {quest.ID}");

    /// <summary>The experience for each kind of deed, by ship level.</summary>
    public sealed class QuestXPEarned
    {
        /// <summary>
        /// Index 0 is level 1, as XPEarned subtracts 1: with entries 5, 8 and 12, level 2 gives 8
        /// and level 4 gives 0. A table left null gives 0 too.
        /// </summary>
        private int[]? m_RescueCharacterXPEarned;
        private int[]? m_FinishLevelXPEarned;
        private int[]? m_CompleteSectorXPEarned;
        private int[]? m_CompleteQuestXPEarned;
        private int[]? m_UpgradeRoomXPEarned;
        private int[]? m_SingleCurrencyBXPEarned;
        private int[]? m_AllCurrencyBXPEarned;
        private int[]? m_AllHiddenRoutesXPEarned;
        private int[]? m_MissionEasyXPEarned;
        private int[]? m_MissionMediumXPEarned;
        private int[]? m_MissionHardXPEarned;

        /// <summary>
        /// CompleteQuest is served by the last arm. So is any kind added to the enum without an arm
        /// here, which would then pay the experience of a completed quest. None gives null, which
        /// XPEarned turns into 0.
        /// </summary>
        public int[]? TableOf(Quest.eQuestXPType type) => type switch
        {
            Quest.eQuestXPType.RescueCharacter => m_RescueCharacterXPEarned,
            Quest.eQuestXPType.FinishLevel => m_FinishLevelXPEarned,
            Quest.eQuestXPType.CompleteSector => m_CompleteSectorXPEarned,
            Quest.eQuestXPType.UpgradeRoom => m_UpgradeRoomXPEarned,
            Quest.eQuestXPType.SingleCurrencyB => m_SingleCurrencyBXPEarned,
            Quest.eQuestXPType.AllCurrencyB => m_AllCurrencyBXPEarned,
            Quest.eQuestXPType.AllHiddenRoutes => m_AllHiddenRoutesXPEarned,
            Quest.eQuestXPType.MissionEasy => m_MissionEasyXPEarned,
            Quest.eQuestXPType.MissionMedium => m_MissionMediumXPEarned,
            Quest.eQuestXPType.MissionHard => m_MissionHardXPEarned,
            Quest.eQuestXPType.None => null,
            _ => m_CompleteQuestXPEarned,
        };
    }
}
