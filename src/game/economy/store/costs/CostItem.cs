namespace Zimbler.Economy;

/// <summary>One price of a store item.</summary>
public abstract class CostItem : INamedInData
{
    [Validate] private StoreTemplateField? m_2DSpriteTemplatePath;

    public string? Get2DTemplatePath => m_2DSpriteTemplatePath?.ResourcePath;

    public SceneObject? Get2DTemplate => m_2DSpriteTemplatePath?.Template;

    /// <summary>The flat icon of what it is paid in. Unlike the template, a cost that was made in code has it too.</summary>
    public Sprite? Icon => IconName is { } name ? Content.Load<Sprite>("ui/sprites/" + name) : null;

    public abstract string GetName { get; }

    /// <summary>What it is paid in, as the player reads it after the amount.</summary>
    public virtual string ScreenName => GetName;

    public virtual int GetAmount => 0;

    public virtual string GetAmountString => GetAmount.ToString();

    /// <summary>Whether a player who is short of this is offered a way to pay all the same.</summary>
    public virtual bool TryTopUpIfCantAfford => false;

    protected virtual string? IconName => null;

    public abstract bool CanAfford();

    /// <summary>Pays without asking <see cref="CanAfford"/> again. One of the callbacks runs, once.</summary>
    public abstract void DeductCost(StoreItem item, Action? success, Action? failure);

    public virtual int GetPlayersCurrentAmount() => 0;

    /// <summary>The price before a discount.</summary>
    public virtual int GetFullPriceAmount() => GetAmount;

    public override string ToString() => GetName;
}
