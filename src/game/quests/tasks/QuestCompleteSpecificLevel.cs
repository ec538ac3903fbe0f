namespace Zimbler.Quests;

/// <summary>Finish one particular level.</summary>
public sealed class QuestCompleteSpecificLevel : FinishQuest, IQuestProgressOverride
{
    private LevelDefinition m_Level;
    private bool m_CompleteIfEverFinishedLevel;

    public LevelDefinition LevelToComplete => m_Level;

    public bool IsEverCompleteType => m_CompleteIfEverFinishedLevel;

    public override int GetTotalSubTaskCount => 1;

    public bool UseOverridenValue => m_CompleteIfEverFinishedLevel;

    /// <summary>A level that does not exist counts as done, so that it cannot hold the story up.</summary>
    public int Progress => m_Level.GetLevel(LevelManager.Instance) is { PersistentData.LevelComplete: false } ? 0 : 1;

    public LevelField? Target => m_Level.FindLevel(LevelManager.Instance);

    protected override MissionText Wording => new(LocalisationEnum.Mission_CompleteSpecificLevel, (Target?.LevelIndex ?? 0) + 1);

    protected override bool IsMeant(LevelField? level) => level != null && level == Target;
}
