/*
 * A sector counts as open only if its planet is unlocked as well.
 */
namespace Zimbler.Flow.Units;

public sealed class CheckSectorUnlocked : SectorQuestion
{
    protected override bool Ask(Sector sector) => sector.Planet.PersistentData.PlanetUnlocked && sector.PersistentData.SectorUnlocked;
}
