namespace Zimbler.Flow.Units;

/// <summary>Opens the wheel with the prize that the room has prepared. Without that room, the path ends here.</summary>
public sealed class ShowReplicatorRewardPopup : ShowUIPanel
{
    public ValueInput<RoomID?> Room { get; } = new("Room");

    public ValueInput<bool> IsFTUX { get; } = new("IsFTUX");

    public ValueInput<bool> StraightToSpin { get; } = new("StraightToSpin", true);

    protected override void Await(GraphFlow flow) => Room.Find<ReplicatorRoom>()?.ShowRewardPopup(IsFTUX.Value, StraightToSpin.Value, ContinueFlow);
}
