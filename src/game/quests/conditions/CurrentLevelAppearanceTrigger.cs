namespace Zimbler.Quests;

/// <summary>Always met; it only names the level of a level mission.</summary>
public sealed class CurrentLevelAppearanceTrigger : LevelAppearanceTrigger
{
    public override eConditionType Condition => eConditionType.CurrentLevel;

    public override bool GetIfTriggered() => true;
}
