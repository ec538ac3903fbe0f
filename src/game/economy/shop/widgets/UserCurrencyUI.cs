/*
 * Connects the counters it has been given to the shared ShownBalance objects. Enabling catches up
 * each visible counter and shows it at once; after that, each frame hands the counters to Follow.
 * Warnings only recolour a counter's label.
 */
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

    /// <summary>
    /// Null until the label's own colour has been read for the first time.
    /// </summary>
    private readonly Colour?[] m_DefaultTextColours = new Colour?[LivesColIdx + 1];

    public void RefreshValues()
    {
        ShownBalance.Coins.Follow(m_Coins);
        ShownBalance.Gems.Follow(m_Gems);
        ShownBalance.Lives.Follow(m_Lives);
    }

    public void SetCoinWarning(bool on) => SetWarning(m_Coins, CoinColIdx, on);

    public void SetGemWarning(bool on) => SetWarning(m_Gems, GemColIdx, on);

    protected override void OnEnable()
    {
        ShowAll(ShownBalance.Coins, m_Coins);
        ShowAll(ShownBalance.Gems, m_Gems);
        ShowAll(ShownBalance.Lives, m_Lives);
    }

    protected override void OnFrame() => RefreshValues();

    private static void ShowAll(ShownBalance balance, CountingNumber? counter)
    {
        if (counter is { SceneObject.ActiveInHierarchy: true })
        {
            balance.CatchUp();
            balance.Show(counter);
        }
    }

    private void SetWarning(CountingNumber? number, int index, bool on)
    {
        if (number?.GetComponent<Label>() is { } text)
        {
            // Read before the label is recoloured, and only the first time, so switching a warning
            // on twice does not store the warning colour as the usual one.
            Colour usual = m_DefaultTextColours[index] ??= text.Colour;
            text.Colour = on ? m_WarningColour : usual;
        }
    }
}
