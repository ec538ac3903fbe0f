/*
 * Feeds each static data manager its own local data with one hole at a time, and runs its look-ups
 * to see that none throws. WithEachHole parses the manager's collection, HolesOf lists the holes
 * to try, and Punch makes a damaged copy for each of them. The tests differ only in the manager
 * and in the look-ups they pass. What the look-ups return is thrown away, so null and empty
 * answers are fine.
 */
namespace Tests;

/// <summary>Little of the backend's data is validated, so no hole in what is taken may make a look-up throw.</summary>
public class HoleyDataTests : WorldTest
{
    private static LevelManager Galaxy => LevelManager.Instance;

    /// <summary>
    /// The look-ups run again for every hole, so the body sets up its state anew each time: it
    /// unlocks the planets that are left and resets the progress before it asks. Formatting the
    /// levels as text makes their getters run.
    /// </summary>
    [Fact]
    public void TheGalaxy() => WithEachHole(Galaxy, () =>
    {
        foreach (var planet in Galaxy.SelectMany(system => system))
        {
            planet.PersistentData.PlanetUnlocked = true;
        }
        GameProgress.Instance.Reset();
        Galaxy.SetCurrencyCollected();
        return
        [
            Galaxy.GetPlanetsToUnlock(), Galaxy.GetSectorsToUnlock(), Galaxy.GetSectorsWithRewards(), Galaxy.LastSectorUnlocked,
            Galaxy.ZimbleBeansTotal, Galaxy.GetSpecialPlanetByGuid("x"), Galaxy.Levels.FirstOrDefault()?.Sector.SectorRewardItem,
            .. Galaxy.Levels.Select(level => $"{level} {level.LevelIndex} {level.LevelLocked} {level.Next} {level.Sector.SectorName}"),
        ];
    });

    /// <summary>
    /// A hole may remove the item itself, hence the null-conditional calls. The spread walks the
    /// whole query, so the front type of every remaining bundle is worked out.
    /// </summary>
    [Fact]
    public void TheStore() => WithEachHole(StoreDataManager.Instance, () =>
    [
        StoreDataManager.Instance.GetCoinTopUp(600)?.ItemScreenNameWithAmount,
        new StoreItemIDField("SecondWindBundle").StoreItem?.NonConsumablePurchased,
        .. StoreDataManager.Instance.AllDynamicStoreItems.Select(bundle => $"{StoreDataManager.Instance.GetDynamicStoreFrontType(bundle)}"),
    ]);

    [Fact]
    public void ThePrizeBuckets() => WithEachHole(ReplicatorItemsManager.Instance, () =>
    [
        ReplicatorItemsManager.DrawReward("Silver"),
        ReplicatorItemsManager.Instance.CheckForItemInBucket("Gold", StoreItemIDTable.StoreItemID("MossCap")!, resetSlotsCount: true),
    ]);

    [Fact]
    public void TheEvents() => WithEachHole(EventDataManager.Instance, () =>
        [.. EventDataManager.Instance.Select(data => $"{data} {data.EventShouldBeActive} {data.RewardData.FirstOrDefault()?.UpgradeRewardItem(0)}")]);

    [Fact]
    public void TheQuests() => WithEachHole(QuestDataManager.Instance, () =>
    [
        Galaxy[0][0].TotalCompleted,
        .. QuestDataManager.Instance.AllQuests.Select(quest =>
            $"{quest} {quest.QuestIsAvailable} {quest.IsComplete} {quest.CompletionReward} {quest.MissionLevel} {quest.StoryData?.Character}"),
    ]);

    /// <summary>
    /// Without the room there are no upgrades to walk, and the empty list stands in for them.
    /// </summary>
    [Fact]
    public void TheRooms() => WithEachHole(ShipRoomDataManager.Instance, () =>
    [
        .. ShipRoomDataManager.Instance.GetRoomByID(RoomIDTable.RoomID("Canteen"))?.LevelData
            .Select(upgrade => $"{upgrade.UpgradeCost.Cost} {upgrade.UpgradeText} {upgrade.UpgradeRewardItem(0)}") ?? [],
    ]);

    [Fact]
    public void TheDrops() => WithEachHole(ResourceManager.Instance, () => [ResourceManager.Instance.PickResource("Mossbell")]);

    [Fact]
    public void TheTuning() => WithEachHole(GenericDataManager.Instance, () =>
    [
        GenericDataManager.Instance.PosterPrize, GenericDataManager.Instance.XPData.ShipXPRequired(1),
        GenericDataManager.Instance.LivesData.MaxFreeLives,
        .. GenericDataManager.Instance.ReplicatorsData.SelectMany(machine => machine.IntialPrizes).Select(prize => prize.StoreItem),
    ]);

    /// <summary>The text with every value of one key made null, or with a null put first in every array of that key.</summary>
    private static object? Punch(object? json, string key, bool inArray) => json switch
    {
        Dictionary<string, object?> members => members.ToDictionary(
            member => member.Key,
            member => member.Key != key ? Punch(member.Value, key, inArray)
                : inArray && member.Value is List<object?> items ? items.Prepend(null).ToList() : null),
        List<object?> items => items.ConvertAll(item => Punch(item, key, inArray)),
        _ => json,
    };

    /// <summary>
    /// Each member gives its key as a value to make null, and a list gives it once more as an array
    /// to put a null into. {"a": [1], "b": 2} thus gives (a, false), (a, true) and (b, false)
    /// twice. Keys of nested objects are listed as well, but elements of a list have no key and
    /// give no hole of their own.
    /// </summary>
    private static IEnumerable<(string Key, bool InArray)> HolesOf(object? json) => json switch
    {
        Dictionary<string, object?> members => members.SelectMany(
            member => HolesOf(member.Value).Append((member.Key, false)).Append((member.Key, member.Value is List<object?>))),
        List<object?> items => items.SelectMany(HolesOf),
        _ => [],
    };

    /// <summary>
    /// Runs the look-ups against every damaged form of the manager's data. An exception fails the
    /// test whether it reaches this method or was caught elsewhere and logged.
    /// </summary>
    private void WithEachHole<T, REP>(StaticDataManagerBase<T, REP> manager, Func<object?[]> lookUps)
        where T : StaticDataManagerBase<T, REP>, new()
        where REP : StaticDataCache, new()
    {
        // Parsed once and reused: Punch builds new dictionaries and lists, so holes do not pile up
        // from round to round.
        var whole = JsonDictionary.Parse(LocalData.GetLocalStaticData(StaticDataManagerBase<T, REP>.Collection));

        // Distinct drops repeats, because Punch hits a key wherever it occurs in the text.
        // Assert.All goes on after a failure and reports each failing hole.
        Assert.All(HolesOf(whole).Distinct(), hole =>
        {
            // The manager is initialised from the damaged text first, so a throw while it loads
            // counts as much as one in a look-up.
            manager.UpdateLocalData(JsonDictionary.Write(Punch(whole, hole.Key, hole.InArray)), manager.InitializeManager);
            lookUps();
        });

        // Complaints in the log are the right answer.
        Assert.DoesNotContain(Logged, entry => entry.Message.Contains("Exception"));
        ExpectError("");
    }
}
