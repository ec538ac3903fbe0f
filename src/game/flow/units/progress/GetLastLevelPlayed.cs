namespace Zimbler.Flow.Units;

/// <summary>Where the last finished level lies; before any is finished, the start of the last open sector.</summary>
public sealed class GetLastLevelPlayed : Unit
{
    public ValueOutput<int> LastPlanet { get; } = new("Last Planet", () => Sector?.Planet.Index ?? 0);

    public ValueOutput<int> LastSector { get; } = new("Last Sector", () => Sector?.Index ?? 0);

    public ValueOutput<int> LastLevel { get; } = new("Last Level", () => GameController.Instance.LastLevelCompleted?.Index ?? 0);

    private static Sector? Sector => GameController.Instance.LastLevelCompleted?.Sector ?? LevelManager.Instance.LastSectorUnlocked;
}
