/*
 * Checks the shape of the level tree: neighbours, indices, lookups by guid and the translation
 * between a node and its LevelDefinition. It also covers the validation of galaxy data and the
 * resource paths that templates derive from asset paths. Lists are compared as lines of guids, in
 * which "-" stands for no level.
 */
namespace Tests;

public class GalaxyTreeTests : GalaxyTest
{
    [Fact]
    public void NeighboursCrossSectorsButNotPlanets()
    {
        Assert.Equal("a0 a1 a2 a3 a4 b0 b1 b2 b3", Guids(Galaxy.Levels));
        // a1 leads on to a2 in the next sector, but a4 has no next level, although planet 1
        // follows.
        Assert.Equal("a1 a2 a3 a4 - b1 b2 b3 -", Guids(Galaxy.Levels.Select(level => level.Next)));
        Assert.Equal("- a0 a1 a2 a3 - b0 b1 b2", Guids(Galaxy.Levels.Select(level => level.Prev)));
        // The index runs through the whole planet: a2 is 2, although it is the first level of its
        // sector.
        Assert.Equal([0, 1, 2, 3, 4, 0, 1, 2, 3], Galaxy.Levels.Select(level => level.LevelIndex));
        Assert.Equal("a0 b0", Guids(Galaxy.Levels.Where(level => level.IsFirst)));
        Assert.Equal("a4 b3", Guids(Galaxy.Levels.Where(level => level.IsLast)));
        Assert.True(Level("a2") is { IsFirstInSector: true, IsLastInSector: true });
    }

    [Fact]
    public void ALevelIsRegularOrSpecialNeverBoth()
    {
        var special = Galaxy.GetSpecialLevelByGuid("s0")!;

        Assert.Null(Galaxy.GetLevelByGuid("s0"));
        Assert.Null(Galaxy.GetSpecialLevelByGuid("a0"));
        Assert.Null(Galaxy.GetSpecialPlanetByGuid("regular"));
        Assert.Same(special.Sector.Planet, Galaxy.GetSpecialPlanetByGuid("special"));
        Assert.Equal((true, false), (Galaxy.IsSpecialLevel(special), Galaxy.IsSpecialLevel(Level("a0"))));
        // Special systems count down from -1. The planet is 1 because the null before it in the
        // data keeps its place.
        Assert.Equal("System -1, Planet 1, Sector 0, Level 0", new LevelDefinition(special).ToString());
        Assert.All(Galaxy.Levels, level => Assert.Same(level, new LevelDefinition(level).GetLevel(Galaxy)));
    }

    /// <summary>
    /// Each row is wrong in a single index. Level 1 exists in sector 0 but not in sector 1, so the
    /// limit must be that of the sector named.
    /// </summary>
    [Theory]
    [InlineData(-1, 0, 0, 0)]
    [InlineData(1, 0, 0, 0)]
    [InlineData(0, 2, 0, 0)]
    [InlineData(0, 0, 4, 0)]
    [InlineData(0, 0, 1, 1)]
    [InlineData(0, 0, 0, -1)]
    public void ADefinitionOutsideTheGalaxyIsLoggedAndNamesNothing(int system, int planet, int sector, int level)
    {
        Assert.Null(new LevelDefinition(system, planet, sector, level).GetLevel(Galaxy));
        ExpectError("[LevelDefinition] The galaxy has no System");
    }

    [Fact]
    public void ALevelUsedTwiceIsReportedAtBothPlaces()
    {
        // This tree is separate from the one the galaxy uses. The second sector has no name, to
        // see what the message puts in its place.
        var cache = Read<LevelManagerCache>("""
            { "m_Systems": [{ "m_SystemName": "S", "m_Planets": [{ "m_PlanetName": "P", "m_Sectors": [
                { "m_SectorName": "Sec", "m_Levels": [{ "m_SceneGuid": "a0" }] }, { "m_Levels": [{ "m_SceneGuid": "a0" }] } ] }] }] }
            """);
        var result = new ValidationResultBuilder();
        cache.Validate(result);

        Assert.StartsWith(
            ": levels/W1L3.scene: Level used multiple times, LevelManager.S.P.Sec.W1L3\n"
            + ": levels/W1L3.scene: Level used multiple times, LevelManager.S.P.(Missing Name).W1L3\n",
            result.ToString());
        // The node belongs to the galaxy's tree, so this cache has no path for it, although it
        // uses the same guid twice.
        Assert.Null(cache.LevelPath(Level("a0")));
    }

    [Fact]
    public void TemplatePathsAreCutAtTheirOwnEndOfTheResourcesFolder()
    {
        // The folder name occurs twice. The planet template cuts after the last one and finds
        // "views/moss"; the store template cuts after the first and also drops the extension.
        // Without such a folder the path is refused with an error.
        const string Path = "content/Resources/old/Resources/views/moss.object";
        AddFile("Resources/views/moss.object", """{ "name": "Moss" }""");

        Assert.Equal("Moss", Read<PlanetTemplate>($$"""{ "m_AssetPath": "{{Path}}" }""").Planet!.Name);
        Assert.Equal("old/Resources/views/moss", Read<StoreTemplateField>($$"""{ "m_Path": "{{Path}}" }""").ResourcePath);
        Assert.Null(Read<PlanetTemplate>("""{ "m_AssetPath": "views/moss.object" }""").Planet);
        ExpectError("not a valid resources location");
    }
}
