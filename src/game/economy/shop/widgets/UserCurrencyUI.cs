namespace Zimbler.Economy;

/// <summary>The player's coins, blue coins and lives; any of them may be left out. While it shows, it counts along by itself.</summary>
public sealed class UserCurrencyUI : Component
{
    private const int CoinColIdx = 0;
    private const int GemColIdx = 1;
    private const int LivesColIdx = 2;

    [Authored] private CountingNumber? m_Coins;
    [Authored] private CountingNumber? m_Gems;
    [Authored] private CountingNumber? m_Lives;
    [Authored] private Colour m_WarningColour = Colour.White;

    private readonly Colour?[] m_DefaultTextColours = new Colour?[LivesColIdx + 1];

    public void RefreshValues()
    {
        RewardPopup.CountIn(m_Coins, Wallet.CurrencyCoins);
        RewardPopup.CountIn(m_Gems, Wallet.CurrencyGems);
        m_Lives?.CountTo(LivesManager.Instance.NumberOfLives);
    }

    public void SetCoinWarning(bool on) => SetWarning(m_Coins, CoinColIdx, on);

    public void SetGemWarning(bool on) => SetWarning(m_Gems, GemColIdx, on);

    protected override void OnEnable()
    {
        m_Coins?.Show(Wallet.CurrencyCoins);
        m_Gems?.Show(Wallet.CurrencyGems);
        m_Lives?.Show(LivesManager.Instance.NumberOfLives);
    }

    protected override void OnFrame() => RefreshValues();

    private void SetWarning(CountingNumber? number, int index, bool on)
    {
        if (number?.GetComponent<Label>() is { } text)
        {
            Colour usual = m_DefaultTextColours[index] ??= text.Colour;
            text.Colour = on ? m_WarningColour : usual;
        }
    }
}
