/*
 * Forms the top of the tree of planets, sectors and levels, and sums the planets' totals at each
 * read. LevelManagerCache.Initialize calls Link on each system, which sets the index, the special
 * mark and the parents of all nodes below. Until then a level has no way up to its planet or
 * system, and its progress record is a detached one.
 */
namespace Zimbler.Data;

/// <summary>The root of a tree of planets: a regular system of the map, or the special one outside it.</summary>
[JsonVersion("SolarSystem.v1")]
public sealed partial class SolarSystem : NavCollection<Planet>
{
    [NotNull, StringMinLength(1)] private string? m_SystemName;
    [NotNull(Elements = true), MinSize(1), Validate] private Planet[]? m_Planets;

    public string? SystemName => m_SystemName;

    /// <summary>The position among the regular systems; -1 for a special one.</summary>
    public int Index { get; private set; } = -1;

    /// <summary>
    /// False until Link has run, so it tells nothing about a system that has not been initialized.
    /// </summary>
    public bool IsSpecial { get; private set; }

    public Planet? First => this.FirstOrDefault();

    public IEnumerable<LevelField> Levels => this.SelectMany(planet => planet.Levels);

    public int ZimbleBeansInSolarSystem => this.Sum(planet => planet.ZimbleBeansOnPlanet);

    public int PlayersZimbleBeans => this.Sum(planet => planet.PlayersZimbleBeans);

    public int SecretRoutesInSolarSystem => this.Sum(planet => planet.SecretRoutesOnPlanet);

    public int PlayersSecretRoutes => this.Sum(planet => planet.PlayersSecretRoutes);

    public int MissionsInSolarSystem => this.Sum(planet => planet.MissionsOnPlanet);

    public int MissionsComplete => this.Sum(planet => planet.MissionsComplete);

    public int LevelsInSolarSystem => this.Sum(planet => planet.LevelsOnPlanet);

    public int LevelsComplete => this.Sum(planet => planet.LevelsComplete);

    public int TotalToCompleteInSolarSystem => this.Sum(planet => planet.TotalToCompleteOnPlanet);

    public int TotalCompleted => this.Sum(planet => planet.TotalCompleted);

    public SolarSystemUserData PersistentData => SolarSystemUserData.Factory(this);

    protected override Planet[]? ChildGroup => m_Planets;

    public override string ToString() => m_SystemName ?? "(Missing Name)";

    /// <summary>Gives the system its place and every node below it its parent.</summary>
    internal void Link(int index, bool isSpecial)
    {
        // The -1 keeps a special system out of index lookups: LevelManager.Find(-1) gives null, so
        // a LevelDefinition made from one of its levels finds nothing instead of a wrong level.
        Index = isSpecial ? -1 : index;
        IsSpecial = isSpecial;
        foreach (var planet in this)
        {
            // Levels reach their system by climbing Sector, Planet and SolarSystem, so a parent is
            // needed at all three depths.
            planet.SetParent(this);
            foreach (var sector in planet)
            {
                sector.SetParent(planet);
                foreach (var level in sector)
                {
                    level.SetParent(sector);
                }
            }
        }
    }
}
