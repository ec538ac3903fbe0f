/*
 * Prepares one prize and brings the player to the wheel. StartOpeningSequence stores the prize
 * through SetupItem, then hands over to whoever waits on the machine, leads the camera there, or
 * opens the popup at once. A click on the machine enters through ReplicatorMachineShipClick, which
 * may start the same sequence. OnWheelClosed ends every opening: it clears the prepared prize and
 * machine, then runs the waiting callbacks.
 */
using ReplicatorData = Zimbler.Data.GenericDataCache.ReplicatorData;

namespace Zimbler.Hub;

// Preparing a prize and opening the wheel for it.
public sealed partial class ReplicatorRoom
{
    /// <summary>The wheel opens once any of these is reached. Until then a click goes to whoever waits on the machine.</summary>
    [Authored] private FlowCheckpoints[] m_Checkpoints = [];

    private StoreItem? m_StoreItem;
    /// <summary>
    /// Pins the machine while a prize is prepared. Without it ReplicatorDataToUse would follow the
    /// tokens and could change to another colour as soon as one is spent.
    /// </summary>
    private ReplicatorData m_ForceReplicatorData;
    private Action? m_PrizeSequenceCallback;
    private bool m_Forced;
    private bool m_RewardPrize;

    public Action? ReplicatorClickedCallback { private get; set; }

    public ReplicatorData ReplicatorDataToUse => IsSet(m_ForceReplicatorData) ? m_ForceReplicatorData : CurrentStandardReplicatorData;

    public ReplicatorUserData ReplicatorUserDataToUse => RecordOf(ReplicatorDataToUse);

    /// <param name="lForced">The camera comes here, and the player can only click the machine and spin.</param>
    /// <param name="lRewardPrize">Off when the caller has given the prize already.</param>
    public void StartOpeningSequence(bool lForced, ReplicatorData lReplicatorData, StoreItemID? lWinningPrize, bool lRewardPrize, Action? lPrizeSequenceCallback)
    {
        // A null keeps the callback of an earlier call. That matters when the wheel could not open
        // yet: the later click on the machine passes null, and the first caller is still told when
        // the wheel closes.
        m_PrizeSequenceCallback = lPrizeSequenceCallback ?? m_PrizeSequenceCallback;
        SetupItem(lReplicatorData, lWinningPrize);
        m_RewardPrize = lRewardPrize;
        // A tutorial checkpoint counts only until the tutorial is over. With no other checkpoint
        // reached, or an empty list, the wheel stays shut.
        if (!m_Checkpoints.Any(condition => condition.IsComplete && !(condition.IsTutorial && TutorialIsOver)))
        {
            ReplicatorClickedCallback?.Invoke();
        }
        else if (lForced && Unlocked && Hub.IsOnScreen)
        {
            LeadToMachine();
        }
        else
        {
            // Also a forced spin, when there is no machine in sight to click.
            ShowRewardPopup(false, lForced, null);
        }
    }

    public void ShowRewardPopup(bool lIsFTUX, bool lShouldLaunch, Action? lCallback) => UIManager.Instance.Push<ReplicatorPopup>()?.InitialSetup(
        m_StoreItem, ReplicatorDataToUse, m_ReplicatorDatas, lIsFTUX, lShouldLaunch, m_RewardPrize, null, () => OnWheelClosed(lCallback));

    /// <summary>For a machine that has nothing left to give: the price of the spin.</summary>
    private static StoreItem Refund(ReplicatorData data) => new(
        "ReplicatorReward", data.ActivateWithPremiumCurrency ? LocalisationEnum.CurrencyPremiumPlural : LocalisationEnum.CurrencyAPlural,
        data.BackupItem2DSpriteTemplate, data.BackupItem3DModelTemplate, consumable: true, [new FreeCostItem()],
        [data.ActivateWithPremiumCurrency ? new BlueCoinRewardItem(data.CostToStart) : new CoinRewardItem(data.CostToStart)]);

    private void ReplicatorMachineShipClick()
    {
        if (m_Forced)
        {
            // The prize is ready already, so the click only completes the machine's action, on
            // which LeadToMachine has hung the wheel.
            ReplicatorClickedCallback?.Invoke();
        }
        else if (CurrentState == State.Inactive)
        {
            ShowRewardPopup(false, false, null);
        }
        else if (ReplicatorUserDataToUse.Tokens > 0)
        {
            StartOpeningSequence(false, default, null, true, null);
        }
    }

    private void SetupItem(ReplicatorData data, StoreItemID? winningPrize)
    {
        // Without a chosen prize the given machine wins, or else the current one is pinned. With a
        // chosen prize a machine that is already pinned stays.
        if (winningPrize == null)
        {
            m_ForceReplicatorData = IsSet(data) ? data : ReplicatorDataToUse;
        }
        else if (!IsSet(m_ForceReplicatorData))
        {
            m_ForceReplicatorData = data;
        }

        // Has to follow the pinning, since ReplicatorDataToUse reads the pinned machine.
        m_StoreItem = (winningPrize == null ? ReplicatorItemsManager.NextPrizeOf(ReplicatorDataToUse) : StoreDataManager.Instance.GetStoreItem(winningPrize)) ?? Refund(ReplicatorDataToUse);
    }

    private void LeadToMachine()
    {
        m_Forced = true;
        Hub.HideShipHUD(ShipTaskIcons.VisibilityChanger.Cutscene);
        FocusOnRoom(-1f, 0f, true, true, ShipHubController.RoomOffsets.Centre, () =>
        {
            SetRoomToActive();
            Hub.PreventCameraMovement();
            Hub.PreventShipHUDInput();
            Hub.SetObjectToInteractWith(m_ReplicatorMachine);
            m_ReplicatorMachine.ActionCompleteCallback += () => ShowRewardPopup(false, true, Release);
        });
    }

    private void Release()
    {
        m_Forced = false;
        Hub.AllowAllInput();
        Hub.InteractWithAllObjects();
        Hub.ShowShipHUD(ShipTaskIcons.VisibilityChanger.Cutscene);
    }

    private void OnWheelClosed(Action? callback)
    {
        // The current machine is one with tokens if there is any, so zero here means that no
        // machine in the list has one left.
        if (CurrentState == State.Active && CurrentStandardUserData.Tokens <= 0)
        {
            SetState(State.Inactive);
            m_ReplicatorAnimation.SetInteger(m_PrizeTierInt, (int)TokenStates.None);
        }

        // Cleared before the callbacks: they may prepare the next opening.
        (m_StoreItem, m_ForceReplicatorData) = (null, default);
        // The popup's own callback goes first: after a forced spin it is Release, which gives the
        // input back before the caller's sequence goes on.
        callback?.Invoke();
        OneShot.Run(ref m_PrizeSequenceCallback);
        Hub.UpdateShipHUD();
    }

    public sealed class FlowCheckpoints
    {
        public CheckpointGroup m_CheckpointGroup = null!;
        public int m_CheckpointIndex;

        /// <summary>
        /// Reaching the index is enough: with an index of 3, a saved checkpoint of 3 or more is
        /// complete.
        /// </summary>
        public bool IsComplete => GameProgress.GetCheckpoint(m_CheckpointGroup.ID) >= m_CheckpointIndex;

        public bool IsTutorial => m_CheckpointGroup.Path.Contains("/TutorialLevels");
    }
}
