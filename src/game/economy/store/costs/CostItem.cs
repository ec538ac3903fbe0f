namespace Zimbler.Economy;

/// <summary>One price of a store item.</summary>
public abstract class CostItem
{
    [Validate] private StoreTemplateField? m_2DSpriteTemplatePath;

    public string? Get2DTemplatePath => m_2DSpriteTemplatePath?.ResourcePath;

    public virtual int GetAmount => 0;

    /// <summary>The price before a discount.</summary>
    public virtual int GetFullPriceAmount() => GetAmount;
}
