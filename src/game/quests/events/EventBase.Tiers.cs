namespace Zimbler.Quests;

// Points add up over a whole occurrence. They fill one tier after the other, and each tier's prize is claimed by itself.
public abstract partial class EventBase
{
    public int RewardCount => Tiers.Length;

    /// <summary>The next tier to claim.</summary>
    public int CurrentRewardTier => UserData.CurrentPrizeTier;

    public EventRewardData? CurrentReward => Tier(CurrentRewardTier);

    public int CurrentTierPointsCollected => UserData.PointsCollected - PointsBelow(CurrentRewardTier);

    /// <summary>With every tier claimed, more than can be had.</summary>
    public int CurrentPointsNeeded => CurrentReward?.PointsNeeded ?? int.MaxValue - UserData.PointsCollected;

    public bool CurrentTierIsFull => CurrentReward != null && CurrentTierPointsCollected >= CurrentPointsNeeded;

    public bool EventShouldBeComplete => CurrentRewardTier >= RewardCount;

    public bool PrizesAvailable => !EventShouldBeComplete;

    /// <summary>How far the current tier is filled, for a label.</summary>
    public string ScoreText =>
        EventShouldBeComplete ? Texts.Of(LocalisationEnum.QuestComplete) : Texts.OutOf(CurrentTierPointsCollected, CurrentPointsNeeded);

    /// <summary>The tier whose prize was paid last.</summary>
    protected virtual int ClaimedTier => CurrentRewardTier - 1;

    private EventRewardData[] Tiers => Data?.RewardData ?? [];

    public int TierPointsCollected(int tier) => Tier(tier) == null ? -1 : UserData.PointsCollected - PointsBelow(tier);

    public int TierPointsNeeded(int tier) => Tier(tier)?.PointsNeeded ?? 0;

    public SceneObject? GetRewardTierTemplate(int tier) => Tier(tier)?.PrizeTemplate;

    public StoreItem? FirstPrizeOf(int tier) => Tier(tier)?.Items.FirstOrDefault();

    public bool RewardUnlocked(int tier)
    {
        if (Tier(tier) == null)
        {
            Logger.Warning($"[EventBase] Index {tier} is out of range of reward data.");
            return false;
        }

        return tier < CurrentRewardTier;
    }

    /// <summary>Adds what the level that was just finished has earned.</summary>
    public abstract void IncrementEventPoints();

    public void IncrementEventPoints(int amount)
    {
        UserData.LastPointsCollected = amount * CurrentMultiplier;
        UserData.PointsCollected += UserData.LastPointsCollected;
    }

    /// <summary>Adds the tier's whole need, whatever it holds already.</summary>
    public void GiveAllRemainingTierPoints() => UserData.PointsCollected += CurrentPointsNeeded;

    public void DEBUG_CompleteCurrentTier()
    {
        int missing = Enumerable.Range(1, RewardCount).Select(tier => PointsBelow(tier) - UserData.PointsCollected).FirstOrDefault(points => points > 0);
        if (missing > 0)
        {
            IncrementEventPoints(missing);
        }
    }

    /// <summary>Pays the current tier if it is full. Its prize and the step to the next tier are in one save.</summary>
    public void PurchaseCurrentRewards(Action? success, Action? failure)
    {
        if (!CurrentTierIsFull)
        {
            failure?.Invoke();
            return;
        }

        KestraneSaveFile.Instance.ChangeAsOne(() =>
        {
            foreach (StoreItem? item in CurrentReward!.Items)
            {
                item?.Purchase(null, null, "", save: false);
            }

            IncrementCurrentPrizeTier();
            KestraneSaveFile.Instance.Save();
        });
        RefreshShipTasks();
        success?.Invoke();
    }

    /// <summary>Shows what the last claim has paid, one popup after the other.</summary>
    public void ShowRewards(Action? callback) => ShowRewardsRecursion(0, ClaimedTier, callback);

    public void ShowRewardsRecursion(int index, int tier, Action? callback)
    {
        if (Tier(tier) is not { } prize || index < 0 || index >= prize.TotalRewards)
        {
            callback?.Invoke();
        }
        else if (prize.UpgradeRewardItem(index) is { } item)
        {
            UIManager.Instance.Push<RewardPopup>()?.InitialSetup(item, () => ShowRewardsRecursion(index + 1, tier, callback));
        }
        else
        {
            Logger.Warning("[EventBase] Null reward item provided unable to show.");
            ShowRewardsRecursion(index + 1, tier, callback);
        }
    }

    protected virtual void IncrementCurrentPrizeTier() => Report("EventRewardTier", new() { ["RewardTier "] = $"{++UserData.CurrentPrizeTier}" });

    protected int PointsBelow(int tier)
    {
        int points = 0;
        for (int below = 0; below < Math.Min(tier, RewardCount); below++)
        {
            points += TierPointsNeeded(below);
        }

        return points;
    }

    private EventRewardData? Tier(int tier) => Tiers.ElementAtOrDefault(tier);
}
