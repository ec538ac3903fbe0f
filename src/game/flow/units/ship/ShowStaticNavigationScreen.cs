/*
 * Shows the static screen in the cockpit, or does nothing without a cockpit room.
 */
using static Zimbler.Flow.Units.Stage;

namespace Zimbler.Flow.Units;

public sealed class ShowStaticNavigationScreen : ActionUnit
{
    protected override void Act() => Ship.GetShipRoom<CockpitRoom>()?.ShowStaticScreen();
}
