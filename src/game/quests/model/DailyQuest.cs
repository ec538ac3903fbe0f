namespace Zimbler.Quests;

/// <summary>A daily challenge with its prize tiers.</summary>
public sealed class DailyQuest
{
    [NotNull(Elements = true), MinSize(1)] private EventRewardData[]? m_RewardData;
    [NotNull, Validate] private Quest? m_Quest;

    public EventRewardData[] RewardData => m_RewardData ?? [];

    public Quest? Quest => m_Quest;

    public override string ToString() => m_Quest?.ToString() ?? "";
}
