/*
 * Passes on, at each read, whether the ship is in view.
 */
using static Zimbler.Flow.Units.Stage;

namespace Zimbler.Flow.Units;

public sealed class ShipIsInView() : ValueUnit<bool>("Result")
{
    protected override bool Read() => Ship.IsInView;
}
