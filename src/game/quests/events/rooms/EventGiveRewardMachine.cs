namespace Zimbler.Quests;

/// <summary>Pays one tier of a guest's prizes, if it is full.</summary>
public sealed class EventGiveRewardMachine : InRoomObject
{
    [Authored] private SceneObject? m_PrizeMarker;

    public EventBase? Event { private get; set; }

    public override void ShipClick()
    {
        base.ShipClick();
        Event?.PurchaseCurrentRewards(() => Event.ShowRewards(RunActionCompleteCallback), null);
    }

    protected override void OnFrame() =>
        m_PrizeMarker?.SetActive(Event is { CurrentTierIsFull: true } && ShipHubController.Instance.Answers(SceneObject));
}
