namespace Zimbler.Economy;

/// <summary>One power of an item, and how strong it is.</summary>
public sealed class OutfitPower
{
    public eOutfitPower m_PowerType;
    public int m_Value;
}
