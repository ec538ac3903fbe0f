/*
 * Passes on the values of the payload in use. Each read goes through Cache, so a new copy shows at
 * once, while objects fetched earlier still belong to the old one.
 */
namespace Zimbler.Data;

/// <summary>Loose tuning values that belong to no other collection.</summary>
public sealed class GenericDataManager : StaticDataManagerBase<GenericDataManager, GenericDataCache>
{
    public int CompletionCostPerHour => Cache.CompletionCostPerHour;

    public GenericDataCache.ReplicatorData[] ReplicatorsData => Cache.ReplicatorsData;

    public GenericDataCache.PlayerReminderData[] PlayerRemindersData => Cache.PlayerRemindersData;

    public LivesData LivesData => Cache.LivesData;

    public XPData XPData => Cache.XPData;

    public int WeekdayVideoCount => Cache.WeekdayVideoCount;

    public int WeekendVideoCount => Cache.WeekendVideoCount;

    /// <summary>
    /// Resolves the stored ID to its store item.
    /// </summary>
    public StoreItem? PosterPrize => Cache.PosterPrize?.StoreItem;
}
