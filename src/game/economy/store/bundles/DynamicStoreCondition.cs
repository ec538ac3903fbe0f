namespace Zimbler.Economy;

/// <summary>Something that must hold for a timed bundle to be offered.</summary>
public abstract class DynamicStoreCondition : INamedInData
{
    public enum Type
    {
        PlayerType, LowResources, DaysSinceStartedPlaying, LongTimeAway, DiedLotsInSector,
        BundleRejected, BundlePurchased, WorldIncomplete, EventIsActive, ReachedEventTier,
    }

    public abstract Type ConditionType { get; }

    public abstract bool IsSatisfied { get; }

    public override string ToString() => $"{ConditionType}";

    /// <summary>The timed bundle that a condition names; null for any other item.</summary>
    protected static DynamicStoreItem? BundleOf(StoreItemIDField? field, string condition)
    {
        if (field is not { IsSet: true } || !StoreItemIDTable.Exists(field.Guid))
        {
            Logger.Error($"{condition} condition has invalid StoreItemID as parameter");
            return null;
        }

        return field.StoreItem as DynamicStoreItem;
    }
}
