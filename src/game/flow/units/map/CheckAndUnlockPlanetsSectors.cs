using static Zimbler.Flow.Units.Stage;

namespace Zimbler.Flow.Units;

/// <summary>Unlocks the planets that are due, then the sectors. It goes on when a sector's reveal starts, not when that ends.</summary>
public sealed class CheckAndUnlockPlanetsSectors() : WaitingUnit("In", "Out")
{
    protected override void Begin(Action goOn) => Map.CheckAndUnlockPlanet(() => Map.CheckAndUnlockSector(goOn));
}
