namespace Zimbler.Quests;

/// <summary>The sector is unlocked. As the first condition of a sector mission it names its sector.</summary>
public sealed class SectorUnlockedAppearanceTrigger : SectorAppearanceTrigger
{
    public override eConditionType Condition => eConditionType.SectorUnlocked;

    public override bool GetIfTriggered() => Sector is { PersistentData.SectorUnlocked: true };
}
