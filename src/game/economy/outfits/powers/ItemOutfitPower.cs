namespace Zimbler.Economy;

/// <summary>The powers of one item. Nothing in the game uses it.</summary>
public sealed class ItemOutfitPower
{
    public string m_ItemName = "";
    public OutfitPower[] m_Powers = [];

    public OutfitPower? GetPower(eOutfitPower type) => Array.Find(m_Powers, power => power.m_PowerType == type);
}
