namespace Zimbler.Flow.Units;

/// <summary>Pays and shows the current tier, if it is full.</summary>
public sealed class GiveTierReward : EventStep
{
    protected override void Begin(EventBase liveEvent, Action goOn) => liveEvent.PurchaseCurrentRewards(() => liveEvent.ShowRewards(goOn), goOn);
}
