namespace Zimbler.Data;

/// <summary>Names a level by its four indices. A level of a special system has system -1 and cannot be found this way.</summary>
public record struct LevelDefinition
{
    public int System;
    public int Planet;
    public int Sector;
    public int Level;

    public LevelDefinition(int system, int planet, int sector, int level)
    {
        System = system;
        Planet = planet;
        Sector = sector;
        Level = level;
    }

    public LevelDefinition(LevelField level)
        : this(level.Sector.Planet.SolarSystem.Index, level.Sector.Planet.Index, level.Sector.Index, level.Index)
    {
    }

    public readonly SolarSystem? GetSolarSystem(LevelManager galaxy) => Logged(galaxy.Find(System));

    public readonly Planet? GetPlanet(LevelManager galaxy) => Logged(galaxy.Find(System)?.Find(Planet));

    public readonly Sector? GetSector(LevelManager galaxy) => Logged(galaxy.Find(System)?.Find(Planet)?.Find(Sector));

    public readonly LevelField? GetLevel(LevelManager galaxy) => Logged(FindLevel(galaxy));

    /// <summary>Like <see cref="GetLevel"/>, where it is no error that the level does not exist.</summary>
    public readonly LevelField? FindLevel(LevelManager galaxy) => FindIn(galaxy.Find(System));

    /// <summary>The level, where its system is known already.</summary>
    public readonly LevelField? FindIn(SolarSystem? system) => system?.Find(Planet)?.Find(Sector)?.Find(Level);

    public override readonly string ToString() => $"System {System}, Planet {Planet}, Sector {Sector}, Level {Level}";

    private readonly T? Logged<T>(T? node)
    {
        if (node == null)
        {
            Logger.ErrorOnce($"[LevelDefinition] The galaxy has no {this}.");
        }
        return node;
    }
}
