/*
 * Looks up the planet, then its sector, then the level, and calls the same click handler that the
 * token has. If any of the three is missing, there is no click.
 */
using static Zimbler.Flow.Units.Stage;

namespace Zimbler.Flow.Units;

/// <summary>Clicks a level's token for the player.</summary>
public sealed class LevelAutoSelect() : ActionUnit("In", "Out")
{
    public ValueInput<int> Planet { get; } = new("Planet");

    public ValueInput<int> Sector { get; } = new("Sector");

    public ValueInput<int> Level { get; } = new("Level");

    protected override void Act() =>
        this.Needs(Map.GetCurrentPlanetInstance(Planet.Value)?.GetSector(Sector.Value)?.GetLevel(Level.Value), "The map has no such level.")?.PlanetMenuClick();
}
