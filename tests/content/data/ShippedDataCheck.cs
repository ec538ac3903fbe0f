/*
 * Runs the check in two stages over one list of problems. First Run reads the texts, the guid
 * tables and the managers' collections; Read reports what cannot be read and queues a rule check
 * for the data it got. Then, only if all of those files were readable, the queued rules run,
 * followed by the scenes and the outfits. The rules look things up in the live managers, not in
 * the copies read here, so both must come from the same data.
 */
namespace Tests;

/// <summary>
/// Reads all shipped data and reports everything in it that the game would trip over: mistyped keys, broken references,
/// missing texts, duplicate guids and broken rules. It expects managers that hold the shipped copies.
/// </summary>
public sealed partial class ShippedDataCheck
{
    private readonly List<string> m_Problems = [];
    /// <summary>
    /// Filled by Read and run by Run after the last file has been read, in the order of reading.
    /// </summary>
    private readonly List<Action> m_RuleChecks = [];
    /// <summary>
    /// Turned off by the first file that cannot be read, and it stays off for the rest of the run.
    /// </summary>
    private bool m_IsAllReadable = true;

    private ShippedDataCheck()
    {
    }

    private static LevelManager Galaxy => LevelManager.Instance;

    /// <summary>One line for each problem: "file, field: what is wrong".</summary>
    public static IReadOnlyList<string> Run()
    {
        var check = new ShippedDataCheck();
        // Comes first because the speech rules need the texts that it gathers.
        check.CheckLanguages();
        check.CheckTable<StoreItemIDTable, StoreItemIDTable.Element>();
        check.CheckTable<RoomIDTable, RoomIDTable.Element>();
        check.CheckTable<QuestIDTable, QuestIDTable.Element>();
        check.CheckTable<BoostIDTable, BoostIDTable.Element>();
        check.CheckTable<CurrencyBTable, CurrencyBTable.Element>();
        check.CheckTable<LevelMetaTable, LevelMetaTable.Element>();
        check.CheckCollection<LevelManager, LevelManagerCache>();
        check.CheckCollection<StoreDataManager, StoreDataManagerCache>();
        check.CheckCollection<ReplicatorItemsManager, ReplicatorItemsManagerCache>();
        check.CheckCollection<ResourceManager, ResourceManagerCache>();
        check.CheckCollection<GenericDataManager, GenericDataCache>();
        check.CheckCollection<ShipRoomDataManager, ShipRoomDataCache>();
        check.CheckCollection<EventDataManager, EventDataCache>();
        check.CheckCollection<QuestDataManager, QuestDataManagerCache>();

        // With a file that the game cannot read, every reference into it would look broken and bury the real mistake.
        if (check.m_IsAllReadable)
        {
            check.m_RuleChecks.ForEach(rules => rules());
            check.CheckScenesAndAssets();
            check.CheckOutfits();
        }
        // The same mistake can be met by more than one check, so equal lines are shown once.
        return [.. check.m_Problems.Distinct()];
    }

    /// <summary>
    /// Beyond what Read reports, a table must have no empty rows and no repeated guids. It reports
    /// the later row of a pair: with Shield at [0] and [1], the line names [1].
    /// </summary>
    private void CheckTable<TTable, TElement>()
        where TTable : GuidTable<TTable, TElement>, new()
        where TElement : GuidTableElement
    {
        var file = new ShippedFile(GuidTable<TTable, TElement>.ResourceName);
        if (Read<TElement?[]>(file, new TTable().CreateSerializer()) is not { } rows)
        {
            return;
        }
        var seen = new HashSet<string?>();
        for (var i = 0; i < rows.Length; i++)
        {
            // The null test comes first, so an empty row does not reach Add.
            if (rows[i] == null || !seen.Add(rows[i]!.Guid))
            {
                var problem = rows[i] is { } row ? $"The guid {row.Guid} is used twice." : "Must be set.";
                m_Problems.Add($"{file.PlaceOf($"[{i}]")}: {problem}");
            }
        }
    }

    /// <summary>
    /// The data itself is judged by Read and its queued rules; only the version stamp is compared
    /// here. A copy that could not be read at all has been reported already and is skipped.
    /// </summary>
    private void CheckCollection<TManager, TCache>()
        where TManager : StaticDataManagerBase<TManager, TCache>, new()
        where TCache : StaticDataCache, new()
    {
        var file = new ShippedFile(StaticDataManagerBase<TManager, TCache>.ShippedResource);
        var copy = Read<StaticDataManagerBase<TManager, TCache>.DataRepresentation>(file, SerializerConstructor.GetSerializer());
        var version = StaticDataManagerBase<TManager, TCache>.VersionNumber;
        if (copy != null && copy.AppVersion != version)
        {
            m_Problems.Add($"{file.PlaceOf("AppVersion")}: Must be the version of the build, {version}.");
        }
    }

    /// <summary>
    /// Reads the file twice with the same serializer. The first pass only decides whether it is
    /// readable; the second reports the mistakes with their paths. The data may be null, so callers
    /// must test it.
    /// </summary>
    private T? Read<T>(ShippedFile file, GraphSerializer serializer)
        where T : class
    {
        // This must stay ahead of the two settings below: the pass runs without a mistake handler,
        // so its result tells whether the file is readable. An unknown key alone does not count as
        // unreadable, and the rules still run.
        m_IsAllReadable &= file.TryRead(serializer, out T? _).Succeeded;

        serializer.WarnOfUnknownKeys = true;
        serializer.OnMistake = mistake => Report(mistake.Path, mistake.Message);
        var result = file.TryRead(serializer, out T? data);
        if (!result.Succeeded)
        {
            m_Problems.Add(result.Message);
        }
        else if (data != null)
        {
            // Deferred, so that no rule runs before it is known whether all files can be read.
            m_RuleChecks.Add(() =>
            {
                foreach (var error in new DataValidator(CheckRecord).Validate(data).Errors)
                {
                    Report(error.Path, error.Message);
                }
            });
        }
        return data;

        void Report(string path, string message) => m_Problems.Add($"{file.PlaceOf(path)}: {message}");
    }
}
