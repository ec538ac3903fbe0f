namespace Zimbler.Economy;

/// <summary>The powers of one item.</summary>
public sealed class ItemOutfitPower
{
    public string m_ItemName = "";
    public OutfitPower[] m_Powers = [];

    public OutfitPower? GetPower(eOutfitPower type) => Array.Find(m_Powers, power => power.m_PowerType == type);
}
