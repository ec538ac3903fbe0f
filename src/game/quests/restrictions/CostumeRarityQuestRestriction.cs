/*
 * Tests the outfit's rarity for equality, so a higher one does not pass, and words the rule for
 * the mission's text. The shown text colours the rarity's name; the export leaves the colours out.
 */
namespace Zimbler.Quests;

/// <summary>The hero must wear an outfit of exactly this rarity.</summary>
public sealed record CostumeRarityQuestRestriction(OutfitRarityData.eCostumeRarity Rarity) : QuestRestriction(eRestrictionType.CostumeRarity)
{
    /// <summary>
    /// Indexed by the number of the rarity, so the order must follow the enum.
    /// </summary>
    private static readonly string[] s_Colours = ["#BDD4D4F9", "#336FFFF0", "#EF00F2ED", "#FFB900FF"];

    public override bool CurrentlyValidForRestriction => Outfit.Rarity == Rarity;

    private string Name => OutfitRarityData.GetRarityLocalisation(Rarity);

    public static string GetColourTag(Colour colour) =>
        $"<color=#{string.Concat(new[] { colour.R, colour.G, colour.B, colour.A }.Select(channel => $"{Maths.RoundToInt(channel * 255f):X2}"))}>";

    /// <summary>
    /// The closing tag sets the mission's own colour again for the words after the name. The
    /// argument is built before Clause rejects an undefined rarity, so the lookup must not throw.
    /// </summary>
    public string GetRarityMissionParameterLocalisation(Colour colour) =>
        Clause($"<color={s_Colours.ElementAtOrDefault((int)Rarity)}>{Name}{GetColourTag(colour)}");

    public override string ConcatToQuestText(string text, Colour colour) => MissionText.Preceded(GetRarityMissionParameterLocalisation(colour), text);

    public override string ConcatToQuestTextExport(string text) => $"{Clause(Name)} {text}";

    private string Clause(string rarity) => !Enum.IsDefined(Rarity) ? "" : Texts.Of(
        Rarity == OutfitRarityData.eCostumeRarity.Epic ? LocalisationEnum.MissionParameter_CostumeRarityAn : LocalisationEnum.MissionParameter_CostumeRarity,
        rarity);
}
