/*
 * Checks that a replicator's wheel, its bucket and its prizes fit together: the template must have
 * as many segments as the bucket has slots, the bucket must be able to fill them, and the prizes
 * must be free.
 */
namespace Tests;

// What a prize wheel asks of its template and its bucket.
public sealed partial class ShippedDataCheck
{
    private static void CheckWheel(GenericDataCache.ReplicatorData machine, ValidationResultBuilder result)
    {
        const string Field = "m_ItemBucketToUse";

        if (!ReplicatorItemsManager.Instance.HasBucket(machine.ItemBucketToUse))
        {
            return;
        }

        var bucket = ReplicatorItemsManager.Instance.GetBucket(machine.ItemBucketToUse)!;
        int slots = bucket.PrizeWheelSlots;
        // A missing wheel, template or component makes the left side null, which equals no number
        // and is reported too.
        result.Require(
            machine.PrizeWheel?.Template?.GetComponent<PrizeWheel>()?.SegmentCount == slots,
            "m_PrizeWheel", $"The bucket {bucket} needs a wheel of {slots} segments.");

        // Each item type fills as many slots as it has prizes, but no more than its cap. Five
        // prizes with a cap of 3 fill 3; without a cap they fill 5.
        int fillable = bucket.DropRates.Where(rate => rate?.StoreItem != null).GroupBy(rate => rate.ItemType).Sum(kind =>
            bucket.ItemSlotCounts.Where(cap => cap.m_ItemType == kind.Key).Select(cap => cap.m_MaxSlots).Append(kind.Count()).Min());
        result.Require(fillable >= slots, Field, $"The bucket {bucket} can fill only {fillable} of the wheel's {slots} segments.");

        foreach (var prize in bucket.DropRates.Select(rate => rate?.StoreItem).Concat(machine.IntialPrizes.Select(first => first.StoreItem)))
        {
            result.Require(prize == null || prize.Costs is [FreeCostItem], Field, $"The prize {prize} is not free.");
        }
    }
}
