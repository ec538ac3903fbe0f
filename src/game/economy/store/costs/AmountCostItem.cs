namespace Zimbler.Economy;

/// <summary>A price that is a number of something.</summary>
public abstract class AmountCostItem(int amount) : CostItem
{
    [GteInt(1)] private int m_CostAmount = amount;

    public int CostAmount { get => m_CostAmount; set => m_CostAmount = value; }

    public override int GetAmount => m_CostAmount;

    /// <summary>How much of it the player has.</summary>
    protected abstract int Balance { get; set; }

    public override bool CanAfford() => Balance >= m_CostAmount;

    public override int GetPlayersCurrentAmount() => Balance;

    public override void DeductCost(StoreItem item, Action? success, Action? failure)
    {
        Balance -= m_CostAmount;
        OnPaid();
        success?.Invoke();
    }

    protected virtual void OnPaid()
    {
    }
}
