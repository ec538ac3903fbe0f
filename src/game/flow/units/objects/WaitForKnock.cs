using static Zimbler.Flow.Units.Stage;

namespace Zimbler.Flow.Units;

/// <summary>Goes on at the next click on the chained door. Until then nothing else takes one.</summary>
public sealed class WaitForKnock : WaitingUnit
{
    protected override void Begin(Action goOn) =>
        With(Ship.Rooms.Select(room => room.LockedRoomObject?.GetComponent<InRoomObject>()).FirstOrDefault(door => door != null), goOn, door =>
        {
            Ship.SetObjectToInteractWith(door);
            door.ShipClickCallback = Ship.InteractWithAllObjects + goOn;
        });
}
