/*
 * Switches the map to another view, not instantly, and goes on when the map calls back.
 */
using static Zimbler.Flow.Units.Stage;

namespace Zimbler.Flow.Units;

public sealed class ChangeNavigationView() : WaitingUnit("In", "Out")
{
    public ValueInput<PlanetMenuController.View> View { get; } = new("View");

    protected override void Begin(Action goOn) => Map.ChangeView(View.Value, instant: false, goOn);
}
