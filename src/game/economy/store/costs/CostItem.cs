namespace Zimbler.Economy;

/// <summary>One price of a store item.</summary>
public abstract class CostItem
{
    [Validate] private StoreTemplateField? m_2DSpriteTemplatePath;

    public string? Get2DTemplatePath => m_2DSpriteTemplatePath?.ResourcePath;

    public abstract string GetName { get; }

    public virtual int GetAmount => 0;

    public virtual string GetAmountString => GetAmount.ToString();

    /// <summary>Whether a player who is short of this is offered a way to pay all the same.</summary>
    public virtual bool TryTopUpIfCantAfford => false;

    public abstract bool CanAfford();

    /// <summary>Pays without asking <see cref="CanAfford"/> again. One of the callbacks runs, once.</summary>
    public abstract void DeductCost(StoreItem item, Action? success, Action? failure);

    public virtual int GetPlayersCurrentAmount() => 0;

    /// <summary>The price before a discount.</summary>
    public virtual int GetFullPriceAmount() => GetAmount;

    public override string ToString() => GetName;

    protected static string Text(LocalisationEnum key) => LocalisationManager.Instance.GetLocalisation(key);
}
