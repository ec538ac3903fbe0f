namespace Zimbler.Economy;

/// <summary>Draws all of the game's random prizes from named buckets. Between two resets no prize comes up twice.</summary>
public sealed class ReplicatorItemsManager : StaticDataManagerBase<ReplicatorItemsManager, ReplicatorItemsManagerCache>
{
    private readonly List<StoreItemID?> m_CurrentItems = [];
    private readonly List<StoreItemID> m_LastItemsUsedList = [];
    private ItemSlotCount[] m_ItemSlotCounts = [];

    /// <summary>The machine of the last opening that was not a re-roll, and the machines offered with it.</summary>
    public GenericDataCache.ReplicatorData LastReplicatorData { get; set; }

    public List<GenericDataCache.ReplicatorData>? LastListReplicatorData { get; set; }

    /// <summary>Raised while a spin is paid for by an advert rather than a token.</summary>
    public bool WatchAdForReRollSpin { get; set; }

    public int CountLastReplicatorList => m_LastItemsUsedList.Count;

    /// <summary>The buckets are the same for the whole run.</summary>
    public bool ReplicatorBucketsChanged => false;

    /// <summary>A fresh draw for a record whose bucket is optional; null when it names none.</summary>
    public static StoreItem? DrawReward(string? bucketName) =>
        string.IsNullOrEmpty(bucketName) ? null : Instance.PickReplicatorItem(bucketName, resetSlotsCount: true, isReward: true);

    /// <summary>What a machine's next spin gives: a prize that is certain, or else a fresh draw.</summary>
    public static StoreItem? NextPrizeOf(GenericDataCache.ReplicatorData machine) => CertainPrizeOf(machine) ?? DrawReward(machine.ItemBucketToUse);

    /// <summary>The first spins of some machines are no gamble.</summary>
    public static StoreItem? CertainPrizeOf(GenericDataCache.ReplicatorData machine) =>
        machine.IntialPrizes.ElementAtOrDefault(GameProgress.Instance.GetReplicatorUserData($"{machine.Type}").TimesOpened)?.StoreItem;

    public bool HasBucket(string name) => Cache.Find(name) != null;

    public ReplicatorItemsDropRateBucket? GetBucket(string? name)
    {
        var bucket = Cache.Find(name);
        if (bucket == null)
        {
            Logger.Error("[ReplicatorItemsManagerCache] DropRateBucket name provided is invalid. Returning null.");
        }
        return bucket;
    }

    public StoreItem? PickReplicatorItem(string? bucketName, bool resetSlotsCount, bool isReward) =>
        PickReplicatorItem(GetBucket(bucketName), resetSlotsCount, isReward);

    /// <param name="isReward">Leaves out one-time items that the player owns; a wheel's other segments may show them.</param>
    public StoreItem? PickReplicatorItem(ReplicatorItemsDropRateBucket? bucket, bool resetSlotsCount, bool isReward)
    {
        if (!Open(bucket, resetSlotsCount))
        {
            return null;
        }
        var candidates = CreateListCopy(bucket!, isReward);
        if (candidates.Count == 0)
        {
            m_CurrentItems.Clear();
            candidates = CreateListCopy(bucket!, isReward);
        }
        var winner = WeightedDraw.Pick(candidates, rate => rate.Weight);
        CountAsDrawn(winner);
        return winner?.StoreItem;
    }

    /// <summary>Counts a prize that was decided elsewhere, so that the rest of its wheel is drawn around it.</summary>
    public bool CheckForItemInBucket(string? bucketName, StoreItemID? item, bool resetSlotsCount)
    {
        var bucket = GetBucket(bucketName);
        var entry = Open(bucket, resetSlotsCount) ? Array.Find(bucket!.DropRates, rate => rate?.StoreItemID == item) : null;
        CountAsDrawn(entry);
        return entry != null;
    }

    public void ResetBucketSlotCounts(ReplicatorItemsDropRateBucket bucket)
    {
        m_ItemSlotCounts = bucket.ItemSlotCounts;
        foreach (ref var count in m_ItemSlotCounts.AsSpan())
        {
            count.m_CurrentSlots = 0;
        }
        m_CurrentItems.Clear();
    }

    /// <summary>The entries that the next draw can give.</summary>
    public List<ReplicatorItemsDropRate> CreateListCopy(ReplicatorItemsDropRateBucket bucket, bool isReward) =>
    [
        .. bucket.DropRates.Where(rate =>
            rate?.StoreItem is { } item
            && !(isReward && item.NonConsumablePurchased)
            && !m_CurrentItems.Contains(rate.StoreItemID)
            && !m_ItemSlotCounts.Any(count => count.m_ItemType == rate.ItemType && count.m_CurrentSlots >= count.m_MaxSlots)),
    ];

    public void AddItemInListOfLastReplicator(StoreItemID? id)
    {
        if (id == null)
        {
            Logger.Error("[Replicator Items Manager] Try to add a null item on the list of last items");
            return;
        }
        m_LastItemsUsedList.Add(id);
    }

    public void RemoveItemInListOfLastReplicator(StoreItemID? id) => m_LastItemsUsedList.Remove(id!);

    /// <summary>The prize on a segment of the wheel that was built last.</summary>
    public StoreItemID GetItemInListOfLastReplicator(int index) => m_LastItemsUsedList[index];

    public void ResetLastReplicatorList() => m_LastItemsUsedList.Clear();

    private bool Open(ReplicatorItemsDropRateBucket? bucket, bool reset)
    {
        if (bucket is not { DropRateListSize: > 0 })
        {
            var reason = bucket == null ? "Bucket input null" : "DropRate list empty";
            Logger.Warning($"[ReplicatorItemsManager] {reason}. Defaulting to no Replicator Item drop");
            return false;
        }
        if (reset)
        {
            ResetBucketSlotCounts(bucket);
        }
        return true;
    }

    private void CountAsDrawn(ReplicatorItemsDropRate? rate)
    {
        if (rate == null)
        {
            return;
        }
        m_CurrentItems.Add(rate.StoreItemID);
        foreach (ref var count in m_ItemSlotCounts.AsSpan())
        {
            count.m_CurrentSlots += count.m_ItemType == rate.ItemType ? 1 : 0;
        }
    }
}
