/*
 * Unlocks the one planet that the graph names, where CheckAndUnlockPlanetsSectors leaves the
 * choice to the map. It goes on when the map calls back.
 */
using static Zimbler.Flow.Units.Stage;

namespace Zimbler.Flow.Units;

public sealed class UnlockPlanet() : WaitingUnit("In", "Out")
{
    public ValueInput<int> System { get; } = new("System");

    public ValueInput<int> Planet { get; } = new("Planet");

    protected override void Begin(Action goOn) => Map.UnlockPlanet(System.Value, Planet.Value, goOn);
}
