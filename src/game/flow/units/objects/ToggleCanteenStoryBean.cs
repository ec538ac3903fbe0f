/*
 * Shows or hides the story bean through the canteen. If the ship has no such room, nothing
 * happens.
 */
using static Zimbler.Flow.Units.Stage;

namespace Zimbler.Flow.Units;

public sealed class ToggleCanteenStoryBean : ActionUnit
{
    public ValueInput<bool> Active { get; } = new("Active", true);

    protected override void Act() => Ship.GetShipRoom<CanteenRoom>()?.ToggleStoryBean(Active.Value);
}
