namespace Zimbler.Economy;

/// <summary>Weighted prizes, with caps on how many of each category one prize wheel may show.</summary>
public sealed class ReplicatorItemsDropRateBucket() : DropRateBucket<ReplicatorItemsDropRate>(null, [])
{
    [GteInt(1)] private int m_PrizeWheelSlots = 4;
    private ItemSlotCount[]? m_ItemSlotCounts;

    public int PrizeWheelSlots => m_PrizeWheelSlots;

    /// <summary>A category without an entry has no cap.</summary>
    public ItemSlotCount[] ItemSlotCounts => m_ItemSlotCounts ?? [];

    protected override void CheckRates(ValidationResultBuilder result)
    {
        result.LogDuplicates(DropRates, rate => rate.Guid, rate => $"Found Duplicate item entry in {this} for item {rate.Guid}");
        var slots = ItemSlotCounts.Sum(count => count.m_MaxSlots);
        if (ItemSlotCounts.Length > 0 && slots < m_PrizeWheelSlots)
        {
            result.LogError($"Prize wheel slots for bucket {this} is {m_PrizeWheelSlots} and only {slots} have been assigned");
        }
    }
}
