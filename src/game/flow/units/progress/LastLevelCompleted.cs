namespace Zimbler.Flow.Units;

/// <summary>Whether this is the level that was finished last since the game was started.</summary>
public sealed class LastLevelCompleted : SectorQuestion
{
    public ValueInput<int> SolarSystem { get; } = new("SolarSystem");

    public ValueInput<int> Level { get; } = new("Level");

    protected override int System => SolarSystem.Value;

    protected override bool Ask(Sector sector) => sector.Find(Level.Value) is { } level && level == GameController.Instance.LastLevelCompleted;
}
