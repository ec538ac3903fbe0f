namespace Zimbler.Economy;

/// <summary>Another bundle kept expiring unbought.</summary>
public sealed class BundleRejected : DynamicStoreCondition
{
    [NotNull, Validate] private StoreItemIDField? m_RejectedBundle;

    public StoreItemIDField? RejectedBundle => m_RejectedBundle;
}
