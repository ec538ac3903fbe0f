using System.Collections;

namespace Zimbler.Data;

/// <summary>The galaxy and the player's progress through it. Indexing and enumerating it give the regular systems.</summary>
public sealed partial class LevelManager : StaticDataManagerBase<LevelManager, LevelManagerCache>, IEnumerable<SolarSystem>
{
    public bool IsInitialized => Cache.IsInitialized;

    public int Length => Cache.Systems.Length;

    public IEnumerable<SolarSystem> SpecialSystems => Cache.SpecialSystems.OfType<SolarSystem>();

    public IEnumerable<LevelField> Levels => Planets.SelectMany(planet => planet.Levels);

    public int ZimbleBeansTotal => Planets.Sum(planet => planet.ZimbleBeansOnPlanet);

    public int PlayersTotalZimbleBeans => Planets.Sum(planet => planet.PlayersZimbleBeans);

    private IEnumerable<Planet> Planets => this.SelectMany(system => system);

    public SolarSystem this[int index] => Cache.Systems[index];

    /// <summary>The system at an index that comes from data or a save file; null when there is none.</summary>
    public SolarSystem? Find(int index) => Cache.Systems.ElementAtOrDefault(index);

    public bool IsSpecialSystem(SolarSystem? system) => system is { IsSpecial: true };

    public bool IsSpecialPlanet(Planet? planet) => IsSpecialSystem(planet?.SolarSystem);

    public bool IsSpecialSector(Sector? sector) => IsSpecialPlanet(sector?.Planet);

    public bool IsSpecialLevel(LevelField? level) => IsSpecialSector(level?.Sector);

    public LevelField? GetLevelByGuid(string? guid) => First(Levels, level => level.Guid, guid, "regular level");

    public LevelField? GetSpecialLevelByGuid(string? guid) =>
        First(SpecialSystems.SelectMany(system => system.Levels), level => level.Guid, guid, "special level");

    public Planet? GetSpecialPlanetByGuid(string? guid) =>
        First(SpecialSystems.SelectMany(system => system), planet => planet.GUID, guid, "special planet");

    public int PlayerTotalZimbleBeansByQuestType(QuestCollectCurrencyB.eCurrencyBType type) =>
        Planets.Where(planet => planet.CurrencyBType is { } bean && bean.QuestPickupType == type)
            .Sum(planet => planet.PlayersZimbleBeans);

    /// <summary>Recounts from the levels how many beans of each kind have been collected. Planets may share a kind.</summary>
    public void SetCurrencyCollected()
    {
        foreach (var planets in Planets.GroupBy(planet => planet.CurrencyBType))
        {
            if (planets.Key != null)
            {
                planets.Key.SetAmountCollected(planets.Sum(planet => planet.PlayersZimbleBeans));
            }
        }
    }

    /// <summary>
    /// Gives every regular level a record in the progress file. Nodes look their records up at each read, so that none
    /// can be left holding a record of a file that has since been reset or reloaded.
    /// </summary>
    public void ReloadPersistentData()
    {
        foreach (var level in IsInitialized ? Levels : [])
        {
            LevelField.LevelUserData.Factory(level);
        }
    }

    public IEnumerator<SolarSystem> GetEnumerator() => Cache.Systems.OfType<SolarSystem>().GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    private static TNode? First<TNode>(IEnumerable<TNode> nodes, Func<TNode, string?> guidOf, string? guid, string kind)
    {
        var found = nodes.FirstOrDefault(node => guidOf(node) == guid);
        if (found == null)
        {
            Logger.Warning($"[LevelManager] No {kind} has the GUID {guid}.");
        }
        return found;
    }
}
