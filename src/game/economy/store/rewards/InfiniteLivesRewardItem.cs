/*
 * Starts a spell of unlimited lives through the LivesManager, with its length in minutes serving
 * as the reward amount.
 */
namespace Zimbler.Economy;

/// <summary>A while in which falling costs no life.</summary>
public sealed class InfiniteLivesRewardItem : RewardItem
{
    private int m_Minutes;

    public int Minutes => m_Minutes;

    public override string Name => "Infinite Lives";

    public override string ItemScreenName => Texts.Of(LocalisationEnum.InfiniteLives);

    public override int GetRewardAmount => m_Minutes;

    /// <summary>
    /// Shows the largest whole unit and drops the rest: 1500 minutes read as 1 day, 90 as 1 hour.
    /// The larger limit must be tested first, or days would show as hours.
    /// </summary>
    public override string GetRewardAmountString => m_Minutes switch
    {
        >= 1440 => Span(LocalisationEnum.Days, m_Minutes / 1440),
        >= 60 => Span(LocalisationEnum.Hours, m_Minutes / 60),
        _ => Span(LocalisationEnum.Minutes_Short, m_Minutes),
    };

    public override string CountText => GetRewardAmountString;

    public override void GiveReward(StoreItem item) => LivesManager.Instance.StartInfiniteLives(m_Minutes);

    internal override string WithAmount(string name) => $"{name}: {GetRewardAmountString}";

    private static string Span(LocalisationEnum unit, int count) => Texts.Of(unit, $"{count}");
}
