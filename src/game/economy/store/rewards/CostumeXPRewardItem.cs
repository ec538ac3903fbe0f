/*
 * Gives the current outfit a percentage of the experience its level data asks for the next level.
 */
namespace Zimbler.Economy;

/// <summary>Experience for the outfit being worn, as a share of its current level.</summary>
public sealed class CostumeXPRewardItem : OutfitRewardItem
{
    private int m_XPPercent;

    public int XPPercent => m_XPPercent;

    public override string Name => "Costume XP";

    public override string ItemScreenName => Texts.Of(LocalisationEnum.CostumeXP);

    public override int GetRewardAmount => m_XPPercent;

    protected override CharacterManager.CharacterData? Find(CharacterManager outfits) => outfits.CurrentCharacter;

    protected override void GiveTo(CharacterManager.CharacterData outfit) =>
        outfit.RewardXP((int)Math.Ceiling((double)outfit.GetLevelData().RelativeXPToNextLevel * m_XPPercent / 100));
}
