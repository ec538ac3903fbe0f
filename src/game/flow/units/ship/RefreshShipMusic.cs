/*
 * Has the ship start its music when the graph reaches this step.
 */
using static Zimbler.Flow.Units.Stage;

namespace Zimbler.Flow.Units;

public sealed class RefreshShipMusic : ActionUnit
{
    protected override void Act() => Ship.StartShipMusic();
}
