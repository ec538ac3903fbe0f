namespace Zimbler.Hub;

// Growing a room with beans. Only its level is saved: what was spent is counted from that.
public abstract partial class ShipRoomBase
{
    /// <summary>Seen from afar while the next level can be paid.</summary>
    [Authored] private SceneObject? m_UpgradeNotification;
    [Authored] private ClipPlayer? m_RoomUpgradeFlow;

    private UpgradeMachine? m_UpgradeMachine;
    private Action? m_UpgradeCallback;
    private StoreItem? m_GivenReward;

    /// <summary>The newest level is not saved before its reward has been chosen.</summary>
    private bool m_IsRewardToBeChosen;
    private bool m_IsSeenFromAfar;

    public bool AffordUpgrade => m_RoomCurrency != null && GetLevelData(CurrentLevel)?.UpgradeCost.CanAfford(m_RoomCurrency) == true;

    public void ZoomedInSetup() => SeeFrom(afar: false);

    public void ZoomedOutSetup() => SeeFrom(afar: true);

    public void RefreshUpgradeMarkers()
    {
        bool affordable = AffordUpgrade;
        m_UpgradeNotification?.SetActive(affordable && m_IsSeenFromAfar && m_RoomUnlockFlow is not { IsPlaying: true });
        if (affordable)
        {
            m_UpgradeMachine?.ShowUpgradeReadyNotification();
        }
        else
        {
            m_UpgradeMachine?.HideUpgradeNotification();
        }
    }

    public void ShowRoomUpgradePopup() => FocusOnRoom(-1f, 0f, true, true, ShipHubController.RoomOffsets.Centre, () =>
    {
        if (m_RoomCurrency != null && CurrentLevel < MaxLevel)
        {
            UIManager.Instance.Push<RoomUpgradePopup>()?.InitialSetup(this, () => AttemptRoomUpgrade(null), null);
        }
    });

    /// <summary>Calls back when the reward has been seen, or the popup that tells why there is none.</summary>
    public void AttemptRoomUpgrade(Action? lCallback)
    {
        if (m_RoomCurrency == null || GetLevelData(CurrentLevel) is not { } upgrade)
        {
            lCallback?.Invoke();
            return;
        }

        m_UpgradeCallback = lCallback;
        upgrade.UpgradeCost.Purchase(m_RoomCurrency, () => UpgradeRoom(upgrade), UpgradeFailureCallback);
    }

    /// <summary>Shows the reward of the level just bought, or lets the player choose among several.</summary>
    public void ShowSuccessPopup()
    {
        if (m_IsRewardToBeChosen && GetLevelData(CurrentLevel - 1) is { } bought && UIManager.Instance.Push<RewardChoicePopup>() is { } choice)
        {
            choice.InitialSetup([.. bought.RewardsList.OfType<StoreItem>()], string.Format(bought.UpgradeCompleteText, RoomName, CurrentLevel), PostUpgradeSuccessActions);
            choice.Taken = () =>
            {
                m_IsRewardToBeChosen = false;
                m_UserData!.CurrentLevel++;
            };
        }
        else if (m_GivenReward != null)
        {
            UIManager.Instance.Push<RewardPopup>()?.InitialSetup(m_GivenReward, PostUpgradeSuccessActions);
            m_GivenReward = null;
        }
    }

    public virtual void PostUpgradeSuccessActions()
    {
        Hub.AllowAllInput();
        Hub.UpdateShipHUD();
        TakeUpgradeCallback()?.Invoke();
    }

    public virtual void UpgradeFailureCallback(string reason)
    {
        Hub.PlayCannotAffordAudio();
        UIManager.Instance.Push<UpgradeResultPopup>()?.InitialSetup(reason, TakeUpgradeCallback());
    }

    private void InitialiseUpgradeMachine()
    {
        m_UpgradeMachine = GetComponentInChildren<UpgradeMachine>(includeInactive: true);
        m_UpgradeMachine?.ShipClickAction = ShowRoomUpgradePopup;
    }

    private void SeeFrom(bool afar)
    {
        m_IsSeenFromAfar = afar;
        RefreshUpgradeMarkers();
    }

    private Action? TakeUpgradeCallback()
    {
        (Action? callback, m_UpgradeCallback) = (m_UpgradeCallback, null);
        return callback;
    }

    private void UpgradeRoom(RoomLevelData upgrade)
    {
        Hub.PreventAllInput();

        // The reward goes into the same save as the level: the game may be closed long before its popup shows.
        KestraneSaveFile.Instance.ChangeAsOne(() =>
        {
            m_RoomCurrency!.IncrementAmountSpent(upgrade.UpgradeCost.Cost);
            m_IsRewardToBeChosen = upgrade.RewardsLength > 1;
            if (m_IsRewardToBeChosen)
            {
                return;
            }

            m_UserData!.CurrentLevel++;
            if (upgrade.UpgradeRewardItem(0) is { } reward)
            {
                reward.Purchase(
                    given => m_GivenReward = given, () => Logger.Error($"[ShipRoomBase] Reward Item provided by upgrade data was not free. {reward.Name}"), "", save: true);
            }
        });

        ZoomedInSetup();
        if (m_RoomUpgradeFlow != null)
        {
            m_RoomUpgradeFlow.PlayFromStart();
            return;
        }

        ActivateRoomObjects();
        ShowCollectedBeans();
        ShowSuccessPopup();
    }
}
