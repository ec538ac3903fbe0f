namespace Zimbler.Quests;

/// <summary>Opens a guest's prize list. When that closes, a tier that is full is paid.</summary>
public sealed class EventRewardsRoomObject : InRoomObject
{
    public EventBase? Event { private get; set; }

    public override void ShipClick()
    {
        base.ShipClick();
        if (Event is not { } liveEvent)
        {
            ShipHubController.Log.WriteError("[EventRewardsRoomObject] Player has interacted with Event Rewards while event has not been set up.");
            return;
        }

        UIManager.Instance.Push<EventRewardsPopup>()?.InitialSetup(liveEvent, () => liveEvent.PurchaseCurrentRewards(() => liveEvent.ShowRewards(null), null));
    }
}
