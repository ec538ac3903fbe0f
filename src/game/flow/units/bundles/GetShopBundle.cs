/*
 * Looks a bundle up in the store by its ID. A missing ID is passed on to the lookup as null.
 */
namespace Zimbler.Flow.Units;

public sealed class GetShopBundle() : ValueUnit<DynamicStoreItem?>("Bundle")
{
    public ValueInput<StoreItemID?> BundleID { get; } = new("BundleID");

    protected override DynamicStoreItem? Read() => StoreDataManager.Instance.FindDynamicStoreItem(BundleID.Value);
}
