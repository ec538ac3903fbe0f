/*
 * Writes an outfit's name and rarity on a card and has RewardGlow turn the rarity into a glow
 * colour; the picture itself is left to the caller.
 */
namespace Zimbler.Economy;

/// <summary>An outfit's name and rarity, around its picture.</summary>
public sealed class OutfitCard : Component
{
    [Authored] private RewardGlow m_Glow = null!;
    [Authored] private Label m_Name = null!;
    [Authored] private Label m_Rarity = null!;

    public void Show(CharacterManager.CharacterData outfit)
    {
        m_Glow.SetColour(RewardGlow.ColourOf(outfit.Rarity));
        (m_Name.Text, m_Rarity.Text) = (outfit.DisplayName, outfit.RarityName);
    }
}
