/*
 * Sets the glow behind a reward by swapping its sprite. ColourOf turns a rarity into a colour, and
 * SetColour uses that colour's number as an index into the sprites, so there must be a sprite for
 * each colour.
 */
namespace Zimbler.Economy;

/// <summary>The coloured glow behind the picture of a reward.</summary>
public sealed class RewardGlow : Component
{
    [Authored] private CanvasImage m_Image = null!;

    /// <summary>In the order of <see cref="eGlowColours"/>.</summary>
    [Authored] private Sprite[] m_Images = [];

    /// <summary>
    /// The order picks the sprite and the names become part of OutfitLevelupBar's animator
    /// triggers, so neither can change alone.
    /// </summary>
    public enum eGlowColours
    {
        Default,
        Basic,
        Exotic,
        Hot,
        Rare,
    }

    /// <summary>
    /// Colour names do not follow rarity names: a Rare outfit glows Hot, while the colour Rare
    /// belongs to Uncommon. Rarities not listed become Basic.
    /// </summary>
    public static eGlowColours ColourOf(OutfitRarityData.eCostumeRarity rarity) => rarity switch
    {
        OutfitRarityData.eCostumeRarity.Uncommon => eGlowColours.Rare,
        OutfitRarityData.eCostumeRarity.Rare => eGlowColours.Hot,
        OutfitRarityData.eCostumeRarity.Epic => eGlowColours.Exotic,
        _ => eGlowColours.Basic,
    };

    public void SetColour(eGlowColours colour) => m_Image.Sprite = m_Images[(int)colour];
}
