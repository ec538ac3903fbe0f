namespace Zimbler.Flow.Units;

/// <summary>Whether a planet's last level is complete; played is not enough.</summary>
public sealed class CheckPlanetComplete() : BranchUnit("In")
{
    public ValueInput<int> Planet { get; } = new("Planet");

    protected override bool Answer => LevelManager.Instance.Find(0)?.Find(Planet.Value)?.Levels.LastOrDefault() is { PersistentData.LevelComplete: true };
}
