using static Zimbler.Flow.Units.Stage;

namespace Zimbler.Flow.Units;

/// <summary>Waits until the ship's HUD is the top panel.</summary>
public sealed class WaitForShipView : WaitingUnit
{
    protected override void Begin(Action goOn) => Ship.WaitForShipHUD(goOn);
}
