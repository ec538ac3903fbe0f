namespace Zimbler.Economy;

/// <summary>A table of the powers that items carry. No scene of the game holds one.</summary>
public sealed class OutfitPowerManager : SceneSingleton<OutfitPowerManager>
{
    [Authored] private ItemOutfitPower[] m_OutfitPowers = [];
    [Authored] private string[] m_Icons = [];

    /// <summary>The table needs no preparing.</summary>
    public void SetupPowers()
    {
    }

    public ItemOutfitPower? FindItem(string name) => Array.Find(m_OutfitPowers, item => item.m_ItemName == name);

    public int FindPower(string item, eOutfitPower type) => type == eOutfitPower.None ? 0 : FindItem(item)?.GetPower(type)?.m_Value ?? 0;

    public string FindIcon(int index) => m_Icons[index];
}
