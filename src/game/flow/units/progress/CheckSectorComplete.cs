namespace Zimbler.Flow.Units;

/// <summary>Whether every level of a sector has been played.</summary>
public sealed class CheckSectorComplete : SectorQuestion
{
    protected override bool Ask(Sector sector) => sector.LevelsComplete == sector.LevelsInSector;
}
