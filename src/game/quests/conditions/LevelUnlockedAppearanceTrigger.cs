namespace Zimbler.Quests;

/// <summary>The level is not locked. It names the level of a level mission.</summary>
public sealed class LevelUnlockedAppearanceTrigger : LevelAppearanceTrigger
{
    public override eConditionType Condition => eConditionType.LevelUnlocked;

    public override bool GetIfTriggered() => Level.GetLevel(LevelManager.Instance) is { LevelLocked: false };
}
