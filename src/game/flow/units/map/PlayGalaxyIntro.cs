using static Zimbler.Flow.Units.Stage;

namespace Zimbler.Flow.Units;

/// <summary>The flight past the planets. It leaves the map's panel hidden; a planet that unlocks brings it back.</summary>
public sealed class PlayGalaxyIntro() : WaitingUnit("In", "Out")
{
    protected override void Begin(Action goOn) => Map.PlayIntroCamera(goOn);
}
