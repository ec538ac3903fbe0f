/*
 * Passes on, at each read, whether the ship is idle.
 */
using static Zimbler.Flow.Units.Stage;

namespace Zimbler.Flow.Units;

public sealed class ShipIsIdle() : ValueUnit<bool>("Result")
{
    protected override bool Read() => Ship.IsIdle;
}
