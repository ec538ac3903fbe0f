namespace Zimbler.Flow.Units;

/// <summary>Whether the player holds the stars that lead on from a sector.</summary>
public sealed class CheckSectorTasksComplete : SectorQuestion
{
    protected override bool Ask(Sector sector) => Wallet.Stars >= sector.NumMissionsToUnlockNext;
}
