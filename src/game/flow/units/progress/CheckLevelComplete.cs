namespace Zimbler.Flow.Units;

/// <summary>Whether a level has been played.</summary>
public sealed class CheckLevelComplete : SectorQuestion
{
    public ValueInput<int> Level { get; } = new("Level");

    protected override bool Ask(Sector sector) => sector.Find(Level.Value) is { PersistentData.LevelPlayed: true };
}
