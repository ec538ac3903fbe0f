namespace Zimbler.Economy;

/// <summary>So many beans of one kind have been found. Spending them takes nothing away.</summary>
public sealed class ZimbleBeansCollected : UpgradeCriteria
{
    [Authored] private CurrencyBField? m_CurrencyType;
    [Authored] private int m_QuantityRequired;

    public int ZimbleBeansRequired => m_QuantityRequired;

    public override string GetName => nameof(ZimbleBeansCollected);

    public override bool CriteriaCompleted => m_CurrencyType?.CurrencyBType?.AmountCollected >= m_QuantityRequired;
}
