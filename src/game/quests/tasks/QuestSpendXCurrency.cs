namespace Zimbler.Quests;

/// <summary>Spend some money.</summary>
public sealed class QuestSpendXCurrency : Quest
{
    [GteInt(1)] private int m_NumberOfCurrency;
    private eCurrency m_Currency;

    public enum eCurrency
    {
        Coin,
        BlueCoin,
    }

    public eCurrency Currency => m_Currency;

    public override eQuestType QuestType => eQuestType.SpendXCurrency;

    public override int GetTotalSubTaskCount => m_NumberOfCurrency;
}
