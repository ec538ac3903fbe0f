/*
 * Tells the GameController that the continue is paid for; the amount is not used here, yet
 * validation still requires it above 0.
 */
namespace Zimbler.Economy;

/// <summary>The run goes on after a fall.</summary>
public sealed class ContinueRewardItem() : AmountRewardItem(0)
{
    public override string Name => "Continue";

    public override string ItemScreenName => Texts.Of(LocalisationEnum.Continue);

    public override void GiveReward(StoreItem item) => GameController.Instance.ContinuePurchaseComplete();

    public override string ToString() => "Continue Reward";
}
