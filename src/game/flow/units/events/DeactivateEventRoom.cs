/*
 * The counterpart of ActivateEventRoom: it waits for the room's callback, or goes on at once if
 * there is no such room.
 */
using static Zimbler.Flow.Units.Stage;

namespace Zimbler.Flow.Units;

public sealed class DeactivateEventRoom : WaitingUnit
{
    public ValueInput<RoomID?> EventRoom { get; } = new("EventRoom");

    protected override void Begin(Action goOn) => With(EventRoom.Find<EventRoom>(), goOn, room => room.DeactivateEventRoom(goOn));
}
