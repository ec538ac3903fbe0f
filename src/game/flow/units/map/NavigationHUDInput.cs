/*
 * Switches input to the map's UI on or off; swiping has its own switch in PlanetSwipeMovement.
 */
using static Zimbler.Flow.Units.Stage;

namespace Zimbler.Flow.Units;

public sealed class NavigationHUDInput : ActionUnit
{
    public ValueInput<bool> AllowInput { get; } = new("AllowInput");

    protected override void Act() => Map.SetUIInput(AllowInput.Value);
}
