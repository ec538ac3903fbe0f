/*
 * Unlocks the outfit with the authored name, or rewards a duplicate if it is unlocked already. The
 * lookup and the check for a missing outfit are in OutfitRewardItem, which calls GiveTo only with
 * an outfit in hand.
 */
namespace Zimbler.Economy;

/// <summary>An outfit. One that the player has already gets experience.</summary>
public sealed class ZimbleCharacterRewardItem : OutfitRewardItem
{
    [NotNull, StringMinLength(1)] private string? m_CharacterName;

    public string? CharacterName => m_CharacterName;

    public override string Name => m_CharacterName ?? "UNKNOWN";

    public override OutfitRarityData.eCostumeRarity Rarity => CharacterData?.Rarity ?? base.Rarity;

    /// <summary>
    /// The amount stays 0 here, so the inherited check would reject every such reward.
    /// </summary>
    protected override string? Problem => null;

    protected override string NotFoundMessage => "Unable to get character data from reward name: " + Name;

    /// <summary>
    /// Goes by name alone, so a CostumeLevelRewardItem for that outfit is a different item.
    /// </summary>
    public override bool IsSameItem(RewardItem? other) => other is ZimbleCharacterRewardItem outfit && outfit.m_CharacterName == m_CharacterName;

    protected override CharacterManager.CharacterData? Find(CharacterManager outfits) => outfits.GetCharacter(m_CharacterName);

    protected override void GiveTo(CharacterManager.CharacterData outfit)
    {
        if (outfit.Unlocked)
        {
            outfit.RewardDuplicateOutfit();
        }
        else
        {
            outfit.UnlockOutfit();
        }
    }
}
