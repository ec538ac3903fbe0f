/*
 * Tells whether a bundle has the given ID. Without an ID the answer is false, even if the bundle
 * is missing too.
 */
namespace Zimbler.Flow.Units;

public sealed class CheckBundleID() : ValueUnit<bool>("Result")
{
    public ValueInput<StoreItemID?> BundleID { get; } = new("BundleID");

    public ValueInput<DynamicStoreItem?> Bundle { get; } = new("Bundle");

    protected override bool Read() => BundleID.Value is { } id && Bundle.Value?.GetID == id;
}
