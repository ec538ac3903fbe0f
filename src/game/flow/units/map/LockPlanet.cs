/*
 * Locks the planet given by its system and planet numbers, and goes on at once, whereas
 * UnlockPlanet waits for the map.
 */
using static Zimbler.Flow.Units.Stage;

namespace Zimbler.Flow.Units;

public sealed class LockPlanet() : ActionUnit("In", "Out")
{
    public ValueInput<int> System { get; } = new("System");

    public ValueInput<int> Planet { get; } = new("Planet");

    protected override void Act() => Map.LockPlanet(System.Value, Planet.Value);
}
