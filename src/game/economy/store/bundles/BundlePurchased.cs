namespace Zimbler.Economy;

/// <summary>Another bundle has been bought.</summary>
public sealed class BundlePurchased : DynamicStoreCondition
{
    [NotNull, Validate] private StoreItemIDField? m_PurchasedBundle;

    public StoreItemIDField? PurchasedBundle => m_PurchasedBundle;
}
