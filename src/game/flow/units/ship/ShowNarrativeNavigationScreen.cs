/*
 * Shows the narrative screen in the cockpit, or does nothing without a cockpit room.
 */
using static Zimbler.Flow.Units.Stage;

namespace Zimbler.Flow.Units;

public sealed class ShowNarrativeNavigationScreen : ActionUnit
{
    protected override void Act() => Ship.GetShipRoom<CockpitRoom>()?.ShowNarrativeScreen();
}
