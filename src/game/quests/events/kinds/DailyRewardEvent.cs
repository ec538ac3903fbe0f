namespace Zimbler.Quests;

/// <summary>A holiday: its tier follows the days since its start, and a day's present is marked as paid by filling that tier.</summary>
public sealed partial class DailyRewardEvent : EventBase
{
    public bool DailyRewardAvailable => CurrentReward != null && !CurrentTierIsFull;

    protected override int ClaimedTier => CurrentRewardTier;

    /// <summary>A day that was missed is lost, and within a holiday none comes back. Nothing moves while the device's clock is in doubt.</summary>
    public void SetTierBasedOnTime()
    {
        if (Data is not { EventShouldBeActive: true } data || !ServerTimeCheck.LocalTimeIsCorrect)
        {
            return;
        }

        int tier = (int)Math.Min((Time.UtcNow.Ticks - data.TimeLastStart) / TimeSpan.TicksPerDay, RewardCount - 1);
        bool isNewDay = UserData.OccurrenceStart == data.TimeLastStart ? tier > CurrentRewardTier : !UserData.InProgress && tier != CurrentRewardTier;
        if (isNewDay)
        {
            (UserData.CurrentPrizeTier, UserData.PointsCollected) = (tier, PointsBelow(tier));
            OfferTaskAgain();
        }
    }

    public override void FollowCalendar()
    {
        base.FollowCalendar();
        SetTierBasedOnTime();
    }

    public override void IncrementEventPoints()
    {
    }

    protected override void IncrementCurrentPrizeTier()
    {
    }
}
