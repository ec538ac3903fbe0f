namespace Zimbler.Economy;

public partial class OutfitRarityData
{
    /// <summary>How hard an outfit is to come by.</summary>
    public enum eCostumeRarity
    {
        Common,
        Uncommon,
        Rare,
        Epic,
    }
}
