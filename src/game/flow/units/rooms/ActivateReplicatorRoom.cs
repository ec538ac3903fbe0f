/*
 * Sets a replicator room to active, or does nothing if none is found.
 */
namespace Zimbler.Flow.Units;

public sealed class ActivateReplicatorRoom : ActionUnit
{
    public ValueInput<RoomID?> Room { get; } = new("Room");

    protected override void Act() => Room.Find<ReplicatorRoom>()?.SetRoomToActive();
}
