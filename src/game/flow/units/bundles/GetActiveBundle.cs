/*
 * Hands the graph the bundle that the store promotes at the moment of reading, or null.
 */
namespace Zimbler.Flow.Units;

public sealed class GetActiveBundle() : ValueUnit<DynamicStoreItem?>("Bundle")
{
    protected override DynamicStoreItem? Read() => StoreDataManager.Instance.PromotedBundle;
}
