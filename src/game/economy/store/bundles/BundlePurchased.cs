/*
 * Looks the named bundle up and reads its purchase count from the history; an id that is unknown
 * gives false.
 */
namespace Zimbler.Economy;

/// <summary>Another bundle has been bought.</summary>
public sealed class BundlePurchased : DynamicStoreCondition
{
    [NotNull, Validate] private StoreItemIDField? m_PurchasedBundle;

    public override Type ConditionType => Type.BundlePurchased;

    public override bool IsSatisfied => BundleOf(m_PurchasedBundle, "Bundle purchased") is { BundleEverPurchased: true };
}
