using static Zimbler.Flow.Units.Stage;

namespace Zimbler.Flow.Units;

/// <summary>Waits for a click on a level's token.</summary>
public sealed class WaitForCounterPress : WaitingUnit
{
    protected override void Begin(Action goOn) => With(this.Finds<PlanetMenuController>() ? Map : null, goOn, map => map.ActiveCounterCallback = goOn);
}
