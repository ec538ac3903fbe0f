/*
 * Pairs a quest with its reward tiers. A quest of the wrong category is logged as an error but
 * still kept, so Quest.CreateDailyQuest sets the category before it calls the constructor.
 */
namespace Zimbler.Quests;

/// <summary>A daily challenge with its prize tiers.</summary>
public sealed class DailyQuest
{
    [NotNull(Elements = true), MinSize(1)] private EventRewardData[]? m_RewardData;
    [NotNull, Validate] private Quest? m_Quest;

    public DailyQuest()
    {
    }

    public DailyQuest(Quest quest)
    {
        m_Quest = quest;
        if (quest.Category != Quest.eCategory.DailyChallenge)
        {
            Logger.Error("Quest.eCategory is wrong for Daily Quest");
        }
    }

    public EventRewardData[] RewardData => m_RewardData ?? [];

    public Quest? Quest => m_Quest;

    public override string ToString() => m_Quest?.ToString() ?? "";
}
