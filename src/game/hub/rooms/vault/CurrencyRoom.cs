namespace Zimbler.Hub;

/// <summary>Shows one currency of the wallet as a number and as a heap that grows in tiers.</summary>
public sealed class CurrencyRoom : ShipRoomBase
{
    [Authored] private CurrencyType m_CurrencyType;
    [Authored] private Label? m_CurrencyAmountText;

    /// <summary>Smallest first.</summary>
    [Authored] private CurrencyTier[] m_CurrencyTiers = [];

    private int m_AmountShown;

    public enum CurrencyType { Coins, Gems }

    public int CurrencyCollected => m_CurrencyType switch
    {
        CurrencyType.Coins => Wallet.CurrencyCoins,
        CurrencyType.Gems => Wallet.CurrencyGems,
        _ => 0,
    };

    public override void Initialize(bool lShouldStartUnlocked)
    {
        base.Initialize(lShouldStartUnlocked);
        UpdateShownCurrency();
    }

    public void UpdateShownCurrency()
    {
        int amount = m_AmountShown = CurrencyCollected;
        m_CurrencyAmountText?.Text = $"{amount}";
        CurrencyTier? reached = Array.FindLast(m_CurrencyTiers, tier => amount >= tier.m_AmountNeeded);
        Array.ForEach(m_CurrencyTiers, tier => tier.m_TierObject.SetActive(tier == reached));
    }

    // The shop, the canteen and the tasks change the wallet without a word to the ship.
    protected override void OnFrame()
    {
        if (m_AmountShown != CurrencyCollected)
        {
            UpdateShownCurrency();
        }
    }

    public sealed class CurrencyTier
    {
        public int m_AmountNeeded;
        public SceneObject m_TierObject = null!;
    }
}
