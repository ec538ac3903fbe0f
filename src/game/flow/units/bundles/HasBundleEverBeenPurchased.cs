/*
 * Tells whether a bundle was ever bought. A missing bundle answers false, since the pattern does
 * not match null.
 */
namespace Zimbler.Flow.Units;

public sealed class HasBundleEverBeenPurchased() : ValueUnit<bool>("Result")
{
    public ValueInput<DynamicStoreItem?> Bundle { get; } = new("Bundle");

    protected override bool Read() => this.Needs(Bundle.Value, "There is no such bundle.") is { BundleEverPurchased: true };
}
