namespace Zimbler.Quests;

/// <summary>What a run has done for each quest. A fall loses what came after the checkpoint, and only a finish writes anything.</summary>
public sealed class LevelQuestLog(QuestManager? manager)
{
    private readonly List<LevelQuestLogData> m_LogData = [];
    private PlayerController? m_Hero;

    public void Initialize(PlayerController hero)
    {
        m_Hero = hero;
        hero.CharacterActionCallback += PlayerActionCallback;
    }

    /// <summary>Stops following the hero, when a newer log takes over.</summary>
    public void Detach() => m_Hero?.CharacterActionCallback -= PlayerActionCallback;

    public void PlayerActionCallback(PlayerController.eAction action)
    {
        switch (action)
        {
            case PlayerController.eAction.StartLevel:
                m_LogData.Clear();
                m_LogData.AddRange(manager?.GetAllActiveQuests().Select(quest => new LevelQuestLogData(quest, quest.CountsThisRun)) ?? []);
                break;
            case PlayerController.eAction.Death:
                m_LogData.RemoveAll(entry => entry.DoWithoutDying);
                break;
            case PlayerController.eAction.Revive:
                m_LogData.ForEach(entry => entry.ResetToLastCheckpoint());
                break;
            case PlayerController.eAction.Checkpoint:
                m_LogData.ForEach(entry => entry.BankCheckpointValues());
                break;
        }
    }

    /// <summary>Writes the run into the quest file. The caller saves.</summary>
    public void OnCurrentLevelComplete()
    {
        foreach (LevelQuestLogData entry in m_LogData)
        {
            entry.Log(new Deed.LevelFinished(GeneratedTrackManager.Instance.CurrentLevelField));
            entry.CommitToQuest();
        }
    }

    public void LogShootEnemy(EnemyHandler.eEnemyType type) => Log(new Deed.EnemyHit(type));

    public void LogCollectPickup(QuestCollectXPickups.ePickupType type) => Log(new Deed.PickupTaken(type));

    public void LogInteractObject(QuestInteractXObjects.eObjectType type) => Log(new Deed.ObjectUsed(type));

    public void LogMultiplierReached(int multiplier) => Log(new Deed.MultiplierReached(multiplier));

    public void LogCriticalHit() => Log(default(Deed.CriticalHit));

    public void LogCollectCoinSet() => Log(default(Deed.CoinSetTaken));

    public void LogScorePoints(int points) => Log(new Deed.PointsScored(points));

    public void LogPopBubble() => Log(default(Deed.BubblePopped));

    /// <summary>What this run has gathered; nothing if the quest is not, or no longer, part of the run.</summary>
    public int? GetTotalRunProgress(Quest quest) => EntryOf(quest)?.RunProgress;

    /// <summary>The same with what earlier runs have saved.</summary>
    public int? GetTotalQuestProgress(Quest quest) => EntryOf(quest)?.QuestProgress;

    private LevelQuestLogData? EntryOf(Quest quest) => m_LogData.Find(entry => entry.Quest == quest);

    private void Log<TDeed>(TDeed deed)
    {
        foreach (LevelQuestLogData entry in m_LogData)
        {
            entry.Log(deed);
        }
    }
}
