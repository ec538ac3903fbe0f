using static Zimbler.Flow.Units.Stage;

namespace Zimbler.Flow.Units;

/// <summary>Leaves the map for the cockpit.</summary>
public sealed class FocusOnShip() : WaitingUnit("In", "Out")
{
    protected override void Begin(Action goOn) => Map.DirectBackToShip(goOn);
}
