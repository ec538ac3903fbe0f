/*
 * Takes the map to a sector of a planet in a given system, and goes on when the map calls back.
 * Unlike FocusOnSector, it does not clear the panels or open the map itself.
 */
using static Zimbler.Flow.Units.Stage;

namespace Zimbler.Flow.Units;

public sealed class TransitionToPlanet() : WaitingUnit("In", "Out")
{
    public ValueInput<int> System { get; } = new("System");

    public ValueInput<int> Planet { get; } = new("Planet");

    public ValueInput<int> Sector { get; } = new("Sector");

    protected override void Begin(Action goOn) => Map.Transition(System.Value, Planet.Value, Sector.Value, goOn);
}
