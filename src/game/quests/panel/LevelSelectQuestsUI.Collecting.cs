/*
 * Runs what follows a click on a mission's collect button. OnCollectButtonPressed checks the click
 * and pays the prize; DoRewards records and saves that, then queues the show on m_ActionChain,
 * where a step calls next to go on. Timed steps use GoOnAfter, which turns to FailRoutine when the
 * panel is inactive so that the chain still moves. EndSequence closes the chain, or breaks it off
 * when called earlier, and lifts the input blocker that DoRewards set.
 */
namespace Zimbler.Quests;

// A mission's prize is paid and saved at the click. All that follows only shows it, up to the rewards of the sector.
public sealed partial class LevelSelectQuestsUI
{
    private const float HideRowSeconds = 0.1f;
    private const float MoveUpSeconds = 0.5f;
    private const float ListOutSeconds = 1.5f;
    private const float PauseSeconds = 0.35f;

    private readonly ActionChain m_ActionChain = new();

    [Authored] private QuestCompleteAnimation m_QuestCompleteAnimation = null!;

    // Waits end when the panel is switched off. A step that waits for a popup does not: an advert may hide the panel meanwhile.
    private bool m_IsWaiting;

    public QuestCompleteAnimation QuestCompleteAnimation => m_QuestCompleteAnimation;

    public bool IsCollecting => m_ActionChain.InProgress;

    public void OnCollectButtonPressed(Quest quest, int slot)
    {
        // IsCollecting turns away clicks while an earlier show runs, and RewardCollected keeps a
        // prize from being paid twice. The slot must be a row in use, as it later indexes
        // m_QuestListItems.
        if (quest is not { IsComplete: true, RewardCollected: false } || slot < 0 || slot >= m_QuestCount || IsCollecting || m_Sector is not { } sector)
        {
            return;
        }

        if (quest.CompletionReward is { } prize)
        {
            // DoRewards waits for the purchase's callback, so the mission is not marked as
            // collected before its prize has gone through.
            prize.Purchase(_ => DoRewards(sector, quest, slot), failure: null, location: "", save: true);
        }
        else
        {
            DoRewards(sector, quest, slot);
        }
    }

    /// <summary>Gives the panel back to the player. A sector's reward that was still to come is paid aboard.</summary>
    public void EndSequence()
    {
        m_ActionChain.Stop();
        m_IsWaiting = false;
        m_InputBlocker.SetActive(false);
    }

    private void DoRewards(Sector sector, Quest quest, int slot)
    {
        QuestSaveFile.Instance.CollectQuest(quest);
        Map.RememberWayOnFrom(sector);
        KestraneSaveFile.Instance.Save();
        // Also guards the division below: with 4 quests the animation gets 0.25, with none there
        // is no share to give.
        if (m_TotalQuests == 0)
        {
            return;
        }

        m_ActionChain.Stop();
        m_InputBlocker.SetActive(true);
        m_ActionChain.Add(next => m_QuestCompleteAnimation.DoAnimation(slot, 1f / m_TotalQuests, Awaited(next)));
        m_ActionChain.Add(next => DoSlotMoveUp(slot, next));
        // Read after CollectQuest, so that this mission is counted. If 5 of 8 missions unlock the
        // next sector, the list leaves at the fifth and the eighth, but not at the sixth.
        int collected = sector.NumSectorMissionsRewardCollected;
        if (collected == sector.NumMissionsToUnlockNext || collected == sector.MissionsInSector)
        {
            m_ActionChain.Add(DoQuestOut);
        }

        m_ActionChain.Add(RefreshQuests);
        if (quest.CompletionReward is { } prize)
        {
            m_ActionChain.Add(next => GameController.Instance.DoRewardPopup(prize, next));
        }

        if (sector.SectorRewardAvailable || sector.BonusRewardAvailable)
        {
            m_ActionChain.Add(next => GoOnAfter(PauseSeconds, "DoPause", next));
            m_ActionChain.Add(next => RewardSector(sector, next));
        }

        m_ActionChain.Add(_ => EndSequence());
        HideQuestListItem(slot);
        m_ActionChain.DoChain();
    }

    private static void RewardSector(Sector sector, Action? next)
    {
        // Asked again, because the steps since DoRewards took time and the reward may be gone by
        // now; then the chain just goes on. One call pays at most one of the two, the sector's
        // reward first.
        if (sector.SectorRewardAvailable)
        {
            GameController.Instance.RewardPlayerAtEndOfSector(sector, next);
        }
        else if (sector.BonusRewardAvailable)
        {
            GameController.Instance.AwardAllBonusMissionsComplete(sector, next);
        }
        else
        {
            next?.Invoke();
        }
    }

    private void HideQuestListItem(int slot)
    {
        SceneObject row = m_QuestListItems[slot].SceneObject;
        // An inactive panel can't run the routine, so the row is then hidden without the delay.
        if (IsActiveAndEnabled)
        {
            StartRoutine(After(HideRowSeconds, () => row.SetActive(false)));
        }
        else
        {
            Logger.Warning("Couldn't start HideQuestListItem as LevelSelectQuestUI is not active");
            row.SetActive(false);
        }
    }

    private void DoSlotMoveUp(int slot, Action? next)
    {
        // Rows above the slot stay put: for slot 1 of 4, rows 2 and 3 move up. For the last slot
        // the range is empty, yet the wait still runs.
        m_QuestListItems[(slot + 1)..m_QuestCount].ForEach(row => row.DoMoveUp());
        GoOnAfter(MoveUpSeconds, nameof(DoSlotMoveUp), next);
    }

    private void DoQuestOut(Action? next)
    {
        HidePopup();
        GoOnAfter(ListOutSeconds, nameof(DoQuestOut), next);
    }

    private void GoOnAfter(float seconds, string step, Action? next)
    {
        if (IsActiveAndEnabled)
        {
            StartRoutine(After(seconds, Awaited(next)));
        }
        else
        {
            FailRoutine(step, next);
        }
    }

    private void FailRoutine(string step, Action? next)
    {
        UIPanel? top = UIManager.Instance.TopPanel;
        Logger.Error(
            $"LevelSelectQuestUI not active in heirarchy! Called from {step}. Active Self = {SceneObject.ActiveSelf}. Top Panel = {top?.Name} ({top?.GetType().Name}) ");
        // Goes on without the wait. If the chain stopped here, it would not reach EndSequence and
        // the input blocker would stay on.
        next?.Invoke();
    }

    private Action Awaited(Action? next)
    {
        // Set as soon as the wait is made, and cleared before next runs. In the other order, a
        // next step that begins its own wait would have its flag wiped.
        m_IsWaiting = true;
        return () =>
        {
            m_IsWaiting = false;
            next?.Invoke();
        };
    }

    private static IEnumerator<Wait> After(float seconds, Action action)
    {
        yield return Wait.Seconds(seconds);
        action();
    }
}
