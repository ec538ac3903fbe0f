namespace Zimbler.Economy;

/// <summary>The cap on one category of prize, and how many have been drawn since the last reset.</summary>
public struct ItemSlotCount
{
    public eItemTypes m_ItemType;
    public int m_MaxSlots;
    public int m_CurrentSlots;
}
