/*
 * Looks the sector up at each check; one that cannot be found counts as not complete.
 */
namespace Zimbler.Quests;

/// <summary>The sector has been marked complete.</summary>
public sealed class SectorCompleteAppearanceTrigger : SectorAppearanceTrigger
{
    public override eConditionType Condition => eConditionType.SectorComplete;

    public override bool GetIfTriggered() => Sector is { PersistentData.SectorComplete: true };
}
