/*
 * Sets an ability room to active, or does nothing if none is found.
 */
namespace Zimbler.Flow.Units;

public sealed class ActivateAbilityRoom : ActionUnit
{
    public ValueInput<RoomID?> Room { get; } = new("Room");

    protected override void Act() => Room.Find<AbilityRoom>()?.SetToActive();
}
