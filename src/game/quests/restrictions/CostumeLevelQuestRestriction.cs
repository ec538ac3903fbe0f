/*
 * Compares the current outfit's level with a minimum that itself counts, so for 5 a level of 5
 * passes and 4 fails.
 */
namespace Zimbler.Quests;

/// <summary>The hero's outfit must have reached this level.</summary>
public sealed record CostumeLevelQuestRestriction(int Level) : QuestRestriction(eRestrictionType.CostumeLevel)
{
    public override bool CurrentlyValidForRestriction => Outfit.Level >= Level;

    public override string ConcatToQuestText(string text, Colour colour) =>
        MissionText.Preceded(Texts.Of(LocalisationEnum.MissionParameter_CostumeLevel, $"{Level}"), text);
}
