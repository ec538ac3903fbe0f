/*
 * Looks the level up anew at each check; one that is not found counts as unfinished.
 */
namespace Zimbler.Quests;

/// <summary>The level has been finished once.</summary>
public sealed class LevelCompleteAppearanceTrigger : LevelAppearanceTrigger
{
    public override eConditionType Condition => eConditionType.LevelComplete;

    public override bool GetIfTriggered() => Level.GetLevel(LevelManager.Instance) is { PersistentData.LevelPlayed: true };
}
