/*
 * Sums the amounts of the MoneySpent deeds paid in m_Currency; a deed in the other currency adds
 * 0.
 */
namespace Zimbler.Quests;

/// <summary>Spend some money.</summary>
public sealed class QuestSpendXCurrency : Quest, ICounts<Deed.MoneySpent>
{
    [GteInt(1)] private int m_NumberOfCurrency;
    private eCurrency m_Currency;

    public enum eCurrency
    {
        Coin,
        BlueCoin,
    }

    public eCurrency Currency => m_Currency;

    public override int GetTotalSubTaskCount => m_NumberOfCurrency;

    public int NumberOfCurrency => m_NumberOfCurrency;

    /// <summary>
    /// Only exactly 1 takes the singular, judged by the number asked for and not by what is spent
    /// so far. An undefined currency yields a visible marker instead of an exception.
    /// </summary>
    public string TranslatedCurrencyName => m_Currency switch
    {
        eCurrency.Coin => Texts.Of(m_NumberOfCurrency == 1 ? LocalisationEnum.CurrencyASingle : LocalisationEnum.CurrencyAPlural),
        eCurrency.BlueCoin => Texts.Of(m_NumberOfCurrency == 1 ? LocalisationEnum.CurrencyPremiumSingle : LocalisationEnum.CurrencyPremiumPlural),
        _ => "MISSING STRING",
    };

    protected override MissionText Wording => Counted(LocalisationEnum.Mission_SpendXCurrency).Showing("Pickup", m_Currency);

    public int Count(Deed.MoneySpent deed) => deed.Currency == m_Currency ? deed.Amount : 0;
}
