/*
 * Shows the map screen in the cockpit, or does nothing without a cockpit room.
 */
using static Zimbler.Flow.Units.Stage;

namespace Zimbler.Flow.Units;

public sealed class ShowMapNavigationScreen : ActionUnit
{
    protected override void Act() => Ship.GetShipRoom<CockpitRoom>()?.ShowMapScreen();
}
