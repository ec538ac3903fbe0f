namespace Zimbler.Quests;

// For tools that write quests. The running game calls none of this.
public abstract partial class Quest
{
    private QuestAppearanceTrigger.eConditionType m_ConditionType;

    /// <summary>Setting it drops what the new category has no use for. Nothing becomes a daily challenge this way, or stops being one.</summary>
    public eCategory _Category
    {
        get => m_Category;
        set
        {
            if (CantChangeCategory || value == eCategory.DailyChallenge)
            {
                return;
            }

            m_Category = value;
            if (value == eCategory.StoryTask)
            {
                (m_StoryData, m_MissionReward) = (new StoryQuestData(), null);
            }
            else if (value is eCategory.SectorMission or eCategory.LevelMission)
            {
                m_StoryData = null;
            }
        }
    }

    public bool HasMissionReward => m_Category == eCategory.SectorMission;

    public bool HasStoryData => m_Category is eCategory.StoryTask or eCategory.DailyChallenge;

    public bool CantChangeCategory => m_Category == eCategory.DailyChallenge;

    public static DailyQuest CreateDailyQuest(Quest quest)
    {
        (quest.m_Category, quest.m_StoryData) = (eCategory.DailyChallenge, new StoryQuestData(dailyChallenge: true));
        return new DailyQuest(quest);
    }

    public QuestAppearanceTrigger? AddActionAppearanceTrigger() => Create<QuestAppearanceTrigger>($"{m_ConditionType}AppearanceTrigger");

    /// <summary>Tasks and conditions have their kind in their class's name.</summary>
    internal static T? Create<T>(string className)
        where T : class =>
        typeof(T).Assembly.GetType($"{typeof(T).Namespace}.{className}") is { } type ? Activator.CreateInstance(type) as T : null;
}
