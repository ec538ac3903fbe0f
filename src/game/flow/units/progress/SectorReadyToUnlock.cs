/*
 * True when the ship counts at least one sector to unlock.
 */
using static Zimbler.Flow.Units.Stage;

namespace Zimbler.Flow.Units;

public sealed class SectorReadyToUnlock() : ValueUnit<bool>("Result")
{
    protected override bool Read() => Ship.SectorsToUnlockCount > 0;
}
