namespace Zimbler.Quests;

/// <summary>The hero must wear this outfit, in any of its looks.</summary>
public sealed record CostumeNameQuestRestriction(string? CostumeName) : QuestRestriction(eRestrictionType.CostumeName)
{
    public override bool CurrentlyValidForRestriction => Outfit.DefaultCostume == CostumeName;
}
