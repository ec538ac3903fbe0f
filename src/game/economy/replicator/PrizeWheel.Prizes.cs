namespace Zimbler.Economy;

// What lies on the segments.
public sealed partial class PrizeWheel
{
    /// <summary>A re-spin of a wheel that leaves fewer other prizes draws them anew.</summary>
    private const int LeastPrizesKept = 7;

    /// <summary>Its children, in order, are the <see cref="PrizeSlot"/>s.</summary>
    [Authored] private Transform m_PrizeParent = null!;
    [Authored] private PrizeSegmentParent m_IntroSegmentsParent = null!;
    [Authored] private PrizeSegmentParent m_SegmentsParent = null!;

    private int m_PrizeCount = 1;
    private bool m_IsFTUX;
    private bool saveAfterSpin;
    private Action? m_CompleteCallback;

    public StoreItem? WinningPrize { get; private set; }

    public int SegmentCount => m_PrizeParent.ChildCount;

    private static ReplicatorItemsManager Prizes => ReplicatorItemsManager.Instance;

    /// <param name="prize">Without one the machine's next. A re-spin picks among the prizes of the last wheel.</param>
    /// <param name="completeCallback">Runs when the popup with the result is closed.</param>
    public void InitialSetup(StoreItem? prize, GenericDataCache.ReplicatorData data, int tokens, bool isFTUX, Action? completeCallback, bool saveAfterSpin)
    {
        (m_IsFTUX, m_CompleteCallback, this.saveAfterSpin) = (isFTUX, completeCallback, saveAfterSpin);
        m_PrizeCount = SegmentCount;
        StoreItem? again = Prizes.WatchAdForReRollSpin ? TakeFromLastWheel() : null;
        WinningPrize = again ?? prize ?? ReplicatorItemsManager.NextPrizeOf(data);

        StoreItem?[] prizes = again != null && !isFTUX && Prizes.CountLastReplicatorList >= LeastPrizesKept
            ? [WinningPrize, .. Enumerable.Range(0, m_PrizeCount - 1).Select(LastWheelPrize)]
            : DrawAroundPrize(data.ItemBucketToUse);
        for (int i = 0; i < m_PrizeCount; i++)
        {
            m_PrizeParent.GetChild(i).GetComponent<PrizeSlot>()!.Show(prizes[i]);
        }

        m_IntroSegmentsParent.Rarities = m_SegmentsParent.Rarities = Array.ConvertAll(prizes, item => (int)(item?.Rewards.FirstOrDefault()?.Rarity ?? 0));
        m_AnglePerItem = 360f / m_PrizeCount;
        TurnTo(m_PreviousAngle = m_AnglePerItem * Chance.Range(0, m_PrizeCount));
        UpdateTokenText(tokens);
    }

    private static StoreItem? LastWheelPrize(int index) => StoreDataManager.Instance.GetStoreItem(Prizes.GetItemInListOfLastReplicator(index));

    /// <summary>The other segments may show what the player owns, but nobody shall watch an advert for that.</summary>
    private StoreItem? TakeFromLastWheel()
    {
        StoreItem[] usable = Prizes.CountLastReplicatorList < m_PrizeCount ? [] :
            [.. Enumerable.Range(0, m_PrizeCount).Select(LastWheelPrize).OfType<StoreItem>().Where(item => !item.NonConsumablePurchased)];
        StoreItem? prize = usable.ElementAtOrDefault(Chance.Range(0, usable.Length));
        Prizes.RemoveItemInListOfLastReplicator(prize?.GetID);
        return prize;
    }

    private StoreItem?[] DrawAroundPrize(string bucket)
    {
        Prizes.CheckForItemInBucket(bucket, WinningPrize?.GetID, resetSlotsCount: true);
        StoreItem?[] prizes =
            [WinningPrize, .. Enumerable.Range(1, m_PrizeCount - 1).Select(_ => Prizes.PickReplicatorItem(bucket, resetSlotsCount: false, isReward: false))];

        // A first-time wheel leaves nothing to spin again.
        Prizes.ResetLastReplicatorList();
        foreach (StoreItemID id in m_IsFTUX ? [] : prizes.Select(item => item?.GetID).OfType<StoreItemID>())
        {
            Prizes.AddItemInListOfLastReplicator(id);
        }

        return prizes;
    }
}
