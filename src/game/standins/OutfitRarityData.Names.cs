namespace Zimbler.Economy;

// Stands in for the rarities' names in the player's language.
public partial class OutfitRarityData
{
    public static string GetRarityLocalisation(eCostumeRarity rarity) => ((string[])["Plain", "Fancy", "Splendid", "Legendary"])[(int)rarity];
}
