namespace Zimbler.Quests;

/// <summary>A condition that must be met before a quest is offered.</summary>
public abstract class QuestAppearanceTrigger : INamedInData
{
    public enum eConditionType
    {
        SectorUnlocked,
        LevelComplete,
        CurrentLevel,
        TaskComplete,
        CostumeUpgradeAvailable,
        SectorComplete,
        FlowCheckpoint,
        LevelUnlocked,
    }

    public abstract eConditionType Condition { get; }

    /// <summary>Whether the condition is met now.</summary>
    public abstract bool GetIfTriggered();

    public override string ToString() => Condition.ToString();
}
