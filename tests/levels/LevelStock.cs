/*
 * Builds the scene of a shipped level without playing it, and takes stock of what lies there. The
 * constructor loads the theme and then the scene, and the queries walk the roots that it leaves in
 * m_Roots. Problems holds the pickups against the level's table row, the stars and some fixed
 * minimums. Missing holds them against what a player has taken, as a set of bits in which bit n
 * stands for number n.
 */
namespace Tests;

/// <summary>What lies in a level, held against what its row of the level table promises.</summary>
public sealed class LevelStock
{
    private const int LeastCoins = 90;
    private const int LeastSets = 4;
    private const int BlueCoinsForAStar = 7;
    private const int CrewRowsBeforeFinish = 2;

    private readonly string m_Name;
    private readonly LevelMeta m_Meta;
    private readonly SceneObject[] m_Roots;

    public LevelStock(string name)
    {
        LevelMetaTable.Element level = ShippedLevels.Row(name);
        (m_Name, m_Meta) = (name, level.Meta!);
        ThemeManager.Instance.LoadTheme(m_Meta.ThemeName);
        m_Roots = Content.BuildScene(Content.FindScene(level.Path)!);
    }

    /// <summary>A set of numbers, as the game keeps it.</summary>
    public long BlueCoins => Pickups("BlueCoin").Aggregate(0L, (bits, coin) => bits | 1L << NumberOf(coin));

    public int[] CheckpointRows => [.. RowsOf(ePlatformProperty.Checkpoint).Distinct()];

    /// <summary>
    /// Counts the coins inside each pickup's template, so a ring of 12 adds 12, and a pickup
    /// without a template or without coins adds 0.
    /// </summary>
    public int Coins => All<CollectableReference>().Sum(pickup =>
        pickup.Details is CollectableDetails { m_ObjectTemplate: { } template } ? template.GetInterfacesInChildren<PickupModelCoin>(true).Count() : 0);

    /// <summary>
    /// The star's level is found through the LevelManager and this one through the level table, so
    /// the two are matched by path.
    /// </summary>
    private bool StarAsksForBlueCoins => QuestDataManager.Instance.AllQuests.Any(star =>
        star is QuestCollectXPickups { PickupType: QuestCollectXPickups.ePickupType.Resource4 }
        && star.MissionLevel?.FindLevel(LevelManager.Instance)?.Path == ShippedLevels.Row(m_Name).Path);

    public static int RowOf(Component thing) => RowData.IndexAt(thing.Transform.Position.Z);

    public IEnumerable<T> All<T>()
        where T : class => m_Roots.SelectMany(root => root.GetInterfacesInChildren<T>(true));

    /// <summary>
    /// Sorted by row, so that Numbered accepts the first of two pickups with the same number and
    /// complains about the later one.
    /// </summary>
    public IEnumerable<CollectableReference> Pickups(string kind) =>
        All<CollectableReference>().Where(pickup => pickup.ReferencedTypeName.StartsWith(kind, StringComparison.Ordinal)).OrderBy(RowOf);

    public IEnumerable<string> Problems() => Enumerable.Select(
    [
        .. Numbered("bean", "CurrencyB", m_Meta.ZimbleBeanInLevel),
        .. Numbered("secret", "CurrencyC", m_Meta.SecretRoutesInLevel),
        .. Numbered("crew", "Character", m_Meta.RescueCharacter != null ? 1 : 0),
        .. Numbered("blue", "BlueCoin", StarAsksForBlueCoins ? BlueCoinsForAStar : 0),
        .. MisplacedCrew(),
        .. Shortages(),
    ], (string problem) => $"{m_Name}: {problem}");

    /// <summary>Those whose numbers are not in the set, as in "Bean-3 in row 42".</summary>
    public IEnumerable<string> Missing(string kind, long taken) =>
        Pickups(kind).Where(pickup => (taken & 1L << NumberOf(pickup)) == 0).Select(pickup => $"{pickup.SceneObject.Name} in row {RowOf(pickup)}");

    /// <summary>
    /// Reads what follows the first hyphen: "Bean-3" gives 3. A name without a hyphen is tried
    /// whole, so "CurrencyB_Bean" gives -1. In the bit sets C# takes the shift count modulo 64,
    /// which puts -1 on bit 63.
    /// </summary>
    private static int NumberOf(CollectableReference pickup) => int.TryParse(pickup.SceneObject.Name.Split('-', 2)[^1], out int number) ? number : -1;

    private IEnumerable<int> RowsOf(ePlatformProperty property) =>
        All<PlatformReference>().Where(platform => (platform.Details as PlatformDetails)?.m_PlatformProperty == property).Select(RowOf);

    private IEnumerable<string> Numbered(string word, string kind, int promised)
    {
        // Holds the valid numbers with the row where each was first met. Pickups that are refused
        // stay out, so the gap they leave is reported too: with 3 promised and 0, 2, 2, 3 laid,
        // the second 2 is a repeat, 3 is beyond, and 1 is in no row.
        Dictionary<int, int> rows = [];
        foreach (CollectableReference pickup in Pickups(kind))
        {
            int number = NumberOf(pickup);
            if (number < 0)
            {
                yield return $"row {RowOf(pickup)}: {pickup.SceneObject.Name} has no number: write {word}:0";
            }
            else if (number >= promised)
            {
                yield return $"row {RowOf(pickup)}: {word}:{number} is beyond the {promised} that the level has, counted from 0";
            }
            else if (!rows.TryAdd(number, RowOf(pickup)))
            {
                yield return $"row {RowOf(pickup)}: {word}:{number} is already in row {rows[number]}";
            }
        }

        foreach (int number in Enumerable.Range(0, promised).Except(rows.Keys))
        {
            yield return $"{word}:{number} is in no row, but the level should have {promised}";
        }
    }

    /// <summary>
    /// Counts back from the last finish platform: a finish in row 7 puts the crew in row 5. With no
    /// finish the default 0 makes the place -2, so any crew is reported.
    /// </summary>
    private IEnumerable<string> MisplacedCrew() =>
        from crew in Pickups("Character")
        let place = RowsOf(ePlatformProperty.Finish).DefaultIfEmpty().Max() - CrewRowsBeforeFinish
        where RowOf(crew) != place
        select $"row {RowOf(crew)}: the crew should wait in row {place}, two before the finish";

    private IEnumerable<string> Shortages()
    {
        if (m_Meta.ThemeName == "Theme_Drift")
        {
            yield break;
        }

        if (Coins < LeastCoins)
        {
            yield return $"it has {Coins} coins, and needs {LeastCoins}";
        }

        // Sets are asked for just where the scene has a LevelRoot. The pattern captures the count
        // if it is too low: 3 is reported, 4 is not.
        if (All<LevelRoot>().Any() && All<PickupGroup>().Count() is < LeastSets and var sets)
        {
            yield return $"it has {sets} sets, and needs {LeastSets}";
        }
    }
}
