/*
 * Brings a named outfit up to an authored level. OutfitRewardItem finds it through Find and calls
 * GiveTo only when there is one.
 */
namespace Zimbler.Economy;

/// <summary>An outfit raised to a level. One that is there already gets experience.</summary>
public sealed class CostumeLevelRewardItem : OutfitRewardItem
{
    [NotNull, StringMinLength(1)] private string? m_CharacterName;
    private int m_Level;

    public string? CharacterName => m_CharacterName;

    public int Level => m_Level;

    public override string Name => "Costume Level";

    public override OutfitRarityData.eCostumeRarity Rarity => CharacterData?.Rarity ?? base.Rarity;

    /// <summary>
    /// Checks the level in place of the amount, which stays 0 for this reward.
    /// </summary>
    protected override string? Problem => m_Level > 0 ? null : "[CostumeLevelRewardItem] Level amount cannot be 0 or less";

    public override bool IsSameItem(RewardItem? other) =>
        other is CostumeLevelRewardItem level && (level.m_CharacterName, level.m_Level) == (m_CharacterName, m_Level);

    protected override CharacterManager.CharacterData? Find(CharacterManager outfits) => outfits.GetCharacter(m_CharacterName);

    protected override void GiveTo(CharacterManager.CharacterData outfit)
    {
        // For an authored level of 5, an outfit at 3 is levelled up to 5, while one at 5 or above
        // is treated as a duplicate.
        if (outfit.Level >= m_Level)
        {
            outfit.RewardDuplicateOutfit();
        }
        else
        {
            outfit.RewardLevelUp(m_Level);
        }
    }
}
