/*
 * Has the cockpit play its scanning sequence and passes it goOn to continue the path; without a
 * cockpit, the path goes on at once.
 */
using static Zimbler.Flow.Units.Stage;

namespace Zimbler.Flow.Units;

public sealed class PlayScanningSequence : WaitingUnit
{
    public ValueInput<bool> GalaxyScanOverride { get; } = new("GalaxyScanOverride");

    protected override void Begin(Action goOn) => With(Ship.GetShipRoom<CockpitRoom>(), goOn, cockpit => cockpit.PlayScanningSequence(goOn, GalaxyScanOverride.Value));
}
