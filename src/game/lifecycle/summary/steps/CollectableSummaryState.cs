namespace Zimbler.Lifecycle;

/// <summary>Counts the beans, coins and secret routes, and offers to multiply the coins.</summary>
public sealed class CollectableSummaryState : LevelSummaryState
{
    private UICollectableSummaryPanel Page => (UICollectableSummaryPanel)m_LevelSummaryUIPanel;

    public void SetupCurrencyB(int before, int after, int total) => Page.CurrencyBObject.Setup(before, after, total, Page.StartCountingDelay);

    public void SetupSecretRoutes(int before, int after, int total) => Page.SecretRoutesObject.Setup(before, after, total, Page.StartCountingDelay);

    /// <param name="firstSetUp">False when an advert has multiplied the coins: the new amount is there at once.</param>
    public void SetupCoins(int coins, bool firstSetUp)
    {
        if (coins > 0 && !firstSetUp)
        {
            Page.CoinsObject.Counter.Setup(coins, coins, time: 0f, isTotalTime: true, delay: 0f);
            Page.CoinsObject.Counter.SetValue(coins);
            return;
        }

        // Without coins the row and the offer stay hidden.
        Page.CoinsObject.Setup(0, coins, total: null, Page.StartCountingDelay);
        Page.AdvertReward.Initialize(coins, this);
    }

    public override IEnumerator<Wait> StateUpdate() => EndAfter(Page.TotalStatetime);
}
