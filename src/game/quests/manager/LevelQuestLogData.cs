namespace Zimbler.Quests;

/// <summary>One quest's share of a run. An entry that is not enabled gathers nothing.</summary>
public sealed class LevelQuestLogData(Quest quest, bool enabled)
{
    private int m_ProgressSinceLastCheckpoint;
    private int m_BankedProgress;

    public Quest Quest => quest;

    public bool DoWithoutDying => quest.MustBeDoneWithoutDying;

    public bool DoInOneLevel => quest.MustBeDoneInOneLevel;

    public int RunProgress => m_ProgressSinceLastCheckpoint + m_BankedProgress;

    public int QuestProgress => quest.GetCompleteSubTaskCount + RunProgress;

    public bool CurrentlyComplete => quest switch
    {
        { CheckCompleteOnlyFinish: true } when !HeroHasFinished => false,
        QuestCollectXPickups { CheckCompleteOnlyFinish: true } pickups => IsCompleteCollectPickup(pickups.PickupRule),
        _ => QuestProgress >= quest.GetTotalSubTaskCount,
    };

    private static bool HeroHasFinished => PlayerController.Instance != null && PlayerController.Instance.PlayerState == PlayerController.eState.Finish;

    public bool IsCompleteCollectPickup(QuestCollectXPickups.ePickupRule rule) => rule switch
    {
        QuestCollectXPickups.ePickupRule.MoreThan => QuestProgress >= quest.GetTotalSubTaskCount,
        QuestCollectXPickups.ePickupRule.NoMoreThan => QuestProgress <= quest.GetTotalSubTaskCount,
        QuestCollectXPickups.ePickupRule.EqualTo => QuestProgress == quest.GetTotalSubTaskCount,
        _ => false,
    };

    public void Log(int amount)
    {
        if (!enabled)
        {
            return;
        }

        bool wasComplete = CurrentlyComplete;
        m_ProgressSinceLastCheckpoint += amount;
        if (CurrentlyComplete != wasComplete)
        {
            GameController.Instance.HUDShowQuestToast();
        }
    }

    public void LogFinishLevel(LevelField? level)
    {
        if (quest is QuestCompleteXLevels || (quest is QuestCompleteSpecificLevel task && level != null && task.Target == level))
        {
            Log(1);
        }
    }

    public void BankCheckpointValues()
    {
        m_BankedProgress += m_ProgressSinceLastCheckpoint;
        m_ProgressSinceLastCheckpoint = 0;
    }

    public void ResetToLastCheckpoint() => m_ProgressSinceLastCheckpoint = 0;

    public void CommitToQuest()
    {
        BankCheckpointValues();
        if (!DoInOneLevel || CurrentlyComplete)
        {
            QuestSaveFile.Instance.AddToQuestProgress(quest, m_BankedProgress);
            m_BankedProgress = 0;
        }
    }
}
