/*
 * Switches one of the canteen's consumables, chosen by its number, on or off. If the ship has no
 * canteen, nothing happens and the path goes on.
 */
using static Zimbler.Flow.Units.Stage;

namespace Zimbler.Flow.Units;

public sealed class ToggleConsumableObject : ActionUnit
{
    public ValueInput<bool> Active { get; } = new("Active", true);

    public ValueInput<int> Consumable { get; } = new("Consumable");

    protected override void Act() => Ship.GetShipRoom<CanteenRoom>()?.ToggleConsumable(Active.Value, Consumable.Value);
}
