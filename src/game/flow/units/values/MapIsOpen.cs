/*
 * Tells whether the map is open; without a map the answer is false.
 */
using static Zimbler.Flow.Units.Stage;

namespace Zimbler.Flow.Units;

public sealed class MapIsOpen() : ValueUnit<bool>("Result")
{
    protected override bool Read() => Map != null && Map.IsOpen;
}
