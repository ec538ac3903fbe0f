/*
 * Progress gathered in a run stays here in two parts, what came since the last checkpoint and what
 * is banked, and goes to the save file in CommitToQuest. Log adds to the first part,
 * BankCheckpointValues moves it to the second, and ResetToLastCheckpoint drops the first alone.
 * Completion is judged on the saved progress plus both parts.
 */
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

    public bool CurrentlyComplete => (!quest.CheckCompleteOnlyFinish || HeroHasFinished) && quest.IsMetBy(QuestProgress);

    private static bool HeroHasFinished => PlayerController.Instance != null && PlayerController.Instance.PlayerState == PlayerController.eState.Finish;

    public void Log<TDeed>(TDeed deed)
    {
        if (!enabled || quest is not ICounts<TDeed> task)
        {
            return;
        }

        bool wasComplete = CurrentlyComplete;
        m_ProgressSinceLastCheckpoint += task.Count(deed);
        // Comparing before and after shows the toast on the deed that crosses the goal: with a
        // total of 10, 7 saved and 2 gathered, a deed that counts 1 flips it.
        if (CurrentlyComplete != wasComplete)
        {
            GameController.Instance.HUDShowQuestToast();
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
            // Without this, a second commit would add the same amount again.
            m_BankedProgress = 0;
        }
    }
}
