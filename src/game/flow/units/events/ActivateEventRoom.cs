/*
 * Activates an event room and goes on when the room calls back. If the room is not found, it goes
 * on at once.
 */
using static Zimbler.Flow.Units.Stage;

namespace Zimbler.Flow.Units;

public sealed class ActivateEventRoom : WaitingUnit
{
    public ValueInput<RoomID?> EventRoom { get; } = new("EventRoom");

    public ValueInput<bool> PlayAnim { get; } = new("PlayAnim");

    protected override void Begin(Action goOn) => With(EventRoom.Find<EventRoom>(), goOn, room => room.ActivateEventRoom(goOn, PlayAnim.Value));
}
