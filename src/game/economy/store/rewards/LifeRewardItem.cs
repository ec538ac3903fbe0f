/*
 * Adds lives through the LivesManager; the amount may be replaced before giving, which other
 * rewards ignore.
 */
namespace Zimbler.Economy;

/// <summary>Lives.</summary>
public sealed class LifeRewardItem() : AmountRewardItem(0)
{
    public override string Name => "Life";

    public override string ItemScreenName => Texts.Of(LocalisationEnum.Lives);

    public override void SetRewardAmount(int amount) => RewardAmount = amount;

    public override void GiveReward(StoreItem item) => LivesManager.Instance.IncreaseLives(RewardAmount);
}
