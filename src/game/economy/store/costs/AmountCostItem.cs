namespace Zimbler.Economy;

/// <summary>A price that is a number of something.</summary>
public abstract class AmountCostItem : CostItem
{
    [GteInt(1)] private int m_CostAmount;

    public int CostAmount { get => m_CostAmount; set => m_CostAmount = value; }

    public override int GetAmount => m_CostAmount;
}
