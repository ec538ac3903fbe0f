/*
 * Compares the named bundle's expiry count with that bundle's own limit; with a limit of 0 it
 * stays false.
 */
namespace Zimbler.Economy;

/// <summary>Another bundle kept expiring unbought.</summary>
public sealed class BundleRejected : DynamicStoreCondition
{
    [NotNull, Validate] private StoreItemIDField? m_RejectedBundle;

    public override Type ConditionType => Type.BundleRejected;

    public override bool IsSatisfied => BundleOf(m_RejectedBundle, "Bundle rejected") is { BundleRejected: true };
}
