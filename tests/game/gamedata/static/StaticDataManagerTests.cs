/*
 * Checks which copy of a static data collection is in use: the one shipped with the build, the one
 * cached on the device, or the backend's reply. Each test ships a galaxy whose system name tells
 * the copies apart, then starts again or refreshes and looks at both the manager's payload and the
 * device copy. Whatever wins must also end up on the device, and a refresh must answer its caller
 * once, however it went. Files and device copies have to be set up before the manager is first
 * touched, because that is when it chooses.
 */
namespace Tests;

public class StaticDataManagerTests : StaticDataTest
{
    private const string Invalid = "Error, static data is invalid: ";

    private readonly LocalBackend m_Backend;
    /// <summary>
    /// Counts answered refreshes. The test class is created anew for each case, so it starts at 0.
    /// </summary>
    private int m_Answers;

    public StaticDataManagerTests()
    {
        m_Backend = LocalBackend.InstallSignedIn();
        // Gets app version 1000000 and timestamp 100 from Envelope's defaults, the numbers against
        // which the cases below are measured.
        Ship<LevelManager>(Galaxy("Shipped"));
    }

    private static LevelManager Manager => LevelManager.Instance;

    /// <summary>
    /// Reading this also loads the manager if nothing has touched it yet, so in some tests it is
    /// the start itself.
    /// </summary>
    private static string InUse => Manager[0].SystemName!;

    private static string DeviceCopy => LocalData.GetLocalStaticData(LevelManager.Collection);

    /// <summary>
    /// Each part takes three decimal digits: 1.10.0 gives 1 * 1000000 + 10 * 1000 + 0 = 1010000. A
    /// missing or unreadable part counts as 0, and a fourth is ignored.
    /// </summary>
    [Theory]
    [InlineData("1.2.3", 1002003)]
    [InlineData("1.10.0", 1010000)]
    [InlineData("1.2.x", 1002000)]
    [InlineData("1.2.3.4", 1002003)]
    [InlineData("2", 2000000)]
    public void TheVersionNumberHasThreeDigitsAPart(string version, int number) =>
        Assert.Equal(number, StaticData.ToVersionNumber(version));

    [Fact]
    public void TheFirstStartCachesTheShippedCopyAndInitialisesOnlyAfterTheRefresh()
    {
        Assert.False(Manager.IsInitialized);
        Assert.StartsWith("""{"AppVersion":1000000,"Timestamp":100,"Data":{"$version":"LevelManagerCache.v1",""", DeviceCopy);
        Assert.Contains("""{"$version":"LevelField.v1","m_SceneGuid":"solarsystem01world1sector0level0"}""", DeviceCopy);

        m_Backend.Available = false;
        // The callback adds 1 only if the manager is already initialised when it runs. No step
        // follows, so without a backend the answer has to come within the call.
        Manager.BeginUpdateFromGS(() => m_Answers += Manager.IsInitialized ? 1 : 0);

        Assert.Equal(1, m_Answers);
    }

    /// <summary>
    /// The app version must equal the shipped 1000000 exactly, and a newer one loses as well. The
    /// timestamp may tie with the shipped 100, but 99 is too old.
    /// </summary>
    [Theory]
    [InlineData(1000000, 100, "Device")]
    [InlineData(1000000, 101, "Device")]
    [InlineData(1000000, 99, "Shipped")]
    [InlineData(999000, 500, "Shipped")]
    [InlineData(1000001, 500, "Shipped")]
    public void TheDeviceCopyWinsWhenItIsForThisVersionAndNoOlder(int appVersion, long timestamp, string winner)
    {
        Manager.UpdateLocalData(Envelope(Galaxy("Device"), appVersion, timestamp), null);
        StartAgain();

        Assert.Equal(winner, InUse);
        Assert.Contains(winner, DeviceCopy);
        Assert.True(Manager.IsInitialized);
    }

    /// <summary>
    /// Once the shipped payload differs from what the device copy was made from, the shipped one
    /// wins a tie, and even at 99 it replaces a copy cached from the earlier shipped data. Only a
    /// backend copy with a later time, 101 against 100, holds out.
    /// </summary>
    [Theory]
    [InlineData(null, 100, "Edited")]
    [InlineData(null, 99, "Edited")]
    [InlineData(100, 100, "Edited")]
    [InlineData(101, 100, "Backend")]
    public void ChangedShippedDataIsTakenAtTheNextStartUnlessTheBackendsCopyIsNewer(int? backendTime, long shippedTime, string winner)
    {
        Manager.UpdateLocalData(backendTime is { } time ? Envelope(Galaxy("Backend"), timestamp: time) : null, null);
        AddFile(ShippedFileOf<LevelManager>(), Envelope("""{ "$include": "test/galaxy" }""", timestamp: shippedTime));
        AddFile("test/galaxy.json", Galaxy("Edited"));

        // The second start shows that the choice is stable and does not flip back once the winner
        // has been cached.
        for (int start = 0; start < 2; start++)
        {
            StartAgain();
            Assert.Equal(winner, InUse);
        }
    }

    [Fact]
    public void AnUnreadableDeviceCopyIsReplaced()
    {
        LocalData.SetLocalStaticData(LevelManager.Collection, "{ cut of");

        Assert.Equal("Shipped", InUse);
        Assert.Contains("Shipped", DeviceCopy);
        ExpectError(Invalid);
    }

    [Theory]
    [InlineData(null, "PreCache for meta.StaticData_LevelManager does not exist.")]
    [InlineData("{}", "Failed to deserialize the pre cache.")]
    [InlineData("""{ "Data": { "m_Systems": 3 } }""", "Failed to deserialize the pre cache.")]
    public void WithoutAShippedCopyThePayloadIsEmptyAndARefreshStillAnswers(string? shipped, string error)
    {
        // A null text stands for a file that does not exist, as the first expected error shows.
        AddFile(ShippedFileOf<LevelManager>(), shipped);
        Refresh();

        Assert.Equal((0, 1), (Manager.Length, m_Answers));
        Assert.Empty(Manager.Levels);
        Assert.Empty(Manager.SpecialSystems);
        ExpectError(error);
        // A file that is present but unusable logs the general error as well; an absent one logs
        // only its own.
        if (shipped != null)
        {
            ExpectError(Invalid);
        }
    }

    [Fact]
    public void AReplyReplacesPayloadAndDeviceCopyEvenWhenItIsOlder()
    {
        var old = Manager[0];
        // Version 1 and timestamp 1 are far below the shipped numbers, yet a reply is taken
        // without comparing them.
        Reply(Envelope(Galaxy("Backend"), appVersion: 1, timestamp: 1));
        Refresh();

        Assert.Equal(("Backend", true, 1), (InUse, Manager.IsInitialized, m_Answers));
        Assert.Contains("Backend", DeviceCopy);
        // The payload is swapped as a whole, so objects fetched before the refresh keep their old
        // values.
        Assert.Equal("Shipped", old.SystemName);
        Assert.Contains(Logged, entry => entry.Message.Contains(
            "[REQUEST] Collection: StaticData_LevelManager - App Version: 1000000 - Data Version: 1000000 - Data Timestamp: 100"));
    }

    [Theory]
    [InlineData("{}")]
    [InlineData("""{ "Data": {} }""")]
    [InlineData("""{ "Data": { "m_Systems": [] } }""")]
    [InlineData("""{ "Data": { "m_Systems": [null, { "m_Planets": null }] } }""")]
    [InlineData("""{ "Data": { "m_Systems": [{ "m_SystemName": 5 }] } }""")]
    [InlineData("""{ "Data": { "$include": "data/galaxy/galaxy" } }""")]
    [InlineData("""{ "Data": { "<&dlr>type": "System.IO.FileInfo" } }""")]
    public void AReplyThatCannotBeUsedChangesNothing(string reply)
    {
        Reply(reply);
        Refresh();

        Assert.Equal(("Shipped", true, 1), (InUse, Manager.IsInitialized, m_Answers));
        Assert.Contains("Shipped", DeviceCopy);
        // One bad reply must log one error, in addition to leaving payload and cache alone and
        // still answering the caller.
        Assert.Equal(1, ExpectError(Invalid));
    }

    [Theory]
    [InlineData("Resources/map/", "Resources/mop/")]
    [InlineData("\"m_Sectors\":", "\"m_Fields\":")]
    [InlineData("{\"m_SceneGuid\":\"solarsystem01world3sector3level1\"},", "")]
    [InlineData("\"m_Systems\":[", "\"m_Systems\":[{\"m_Planets\":[{\"m_Sectors\":[{\"m_Levels\":[{}]}]}]}],\"m_Others\":[")]
    public void AGalaxyThatThisBuildCannotShowIsNotTakenNorKeptWhereAnEarlierStartLeftOne(string good, string bad)
    {
        var whole = Envelope(Galaxy("Broken"), timestamp: 200);
        // Swaps only the first occurrence, where Replace would change them all. The new text goes
        // in at the found position i, which moves the old one to i plus the new length: for
        // "Resources/mop/" with its 14 characters, removal begins at i + 14.
        var broken = whole.Insert(whole.IndexOf(good), bad).Remove(whole.IndexOf(good) + bad.Length, good.Length);
        Reply(broken);
        Refresh();
        Assert.Equal("Shipped", InUse);

        // The same text is now planted as the device copy, as an earlier start might have left it,
        // so loading must apply the same rules as a reply. Hence the two errors expected below.
        LocalData.SetLocalStaticData(LevelManager.Collection, broken);
        StartAgain();

        Assert.Equal("Shipped", InUse);
        Assert.DoesNotContain("Broken", DeviceCopy);
        Assert.Equal(2, ExpectError("meta.StaticData_LevelManager breaks its rules"));
    }

    [Fact]
    public void RoomsWithoutTheCockpitWouldShutTheWayToTheMap()
    {
        // Reading the rooms first loads the shipped ones, which gives the comparison something to
        // hold on to after the refusal.
        string[] rooms = Rooms();
        Reply(Envelope("""{ "m_ShipRooms": [{}] }"""));
        ShipRoomDataManager.Instance.BeginUpdateFromGS(null);
        Step(3);

        Assert.Equal(rooms, Rooms());
        Assert.Equal(1, ExpectError("holds no cockpit"));

        static string[] Rooms() => [.. ShipRoomDataManager.Instance.Select(room => $"{room}")];
    }

    [Fact]
    public void TheBackendsMarkerStandsForTheDollarSign()
    {
        Reply(Envelope("""{ "m_Quests": [{ "<&dlr>type": "QuestScoreXPoints", "m_NumberOfPoints": 7 }] }"""));
        QuestDataManager.Instance.BeginUpdateFromGS(null);
        // The reply has not been processed yet, and until then the quests do not count as valid.
        Assert.False(QuestDataManager.Instance.DataValid);
        Step(2);

        var quest = Assert.Single(QuestDataManager.Instance.AllQuests);
        Assert.Equal((7, true, true), (quest.GetTotalSubTaskCount, quest.HasBeenLoaded, QuestDataManager.Instance.DataValid));
    }

    [Theory]
    [InlineData(false, false, 0f)]
    [InlineData(true, false, 0f)]
    [InlineData(false, true, 0f)]
    [InlineData(false, false, 12f)]
    public void OverlappingRefreshesEachGetOneAnswerHoweverTheBackendBehaves(bool failing, bool silent, float latency)
    {
        (m_Backend.Failing, m_Backend.Silent, m_Backend.Latency) = (failing, silent, latency);
        var answers = new List<string>();
        StaticData.RefreshAll(null, () => answers.Add("first"));
        StaticData.RefreshAll(count => answers.Add($"{count}"), () => answers.Add("second"));
        Assert.Empty(answers);

        Run(15, dt: 0.1f);

        // There are eight collections, each answering its waiters in the order they asked. The
        // first refresh therefore completes on the eighth answer, just before the second counts
        // its own 8.
        Assert.Equal(["1", "2", "3", "4", "5", "6", "7", "first", "8", "second"], answers);
    }

    [Fact]
    public void ACallerWhoThrowsOrRefreshesAgainLeavesNobodyWaiting()
    {
        Manager.BeginUpdateFromGS(() => throw new InvalidOperationException("clumsy"));
        // Asks again from inside an answer, right after another caller has thrown. Only the inner
        // request counts, so 1 proves that neither event cut the chain.
        Manager.BeginUpdateFromGS(() => Manager.BeginUpdateFromGS(() => m_Answers++));
        Step(5);

        Assert.Equal(1, m_Answers);
        ExpectError("clumsy");
    }

    [Fact]
    public void TheDeviceCopyOfEveryShippedCollectionReadsBackUnchanged()
    {
        AddFile(ShippedFileOf<LevelManager>(), Envelope("""{ "$include": "data/galaxy/galaxy" }"""));

        RoundTrip(LevelManager.Instance);
        RoundTrip(EventDataManager.Instance);
        RoundTrip(GenericDataManager.Instance);
        RoundTrip(QuestDataManager.Instance);
        RoundTrip(ReplicatorItemsManager.Instance);
        RoundTrip(ResourceManager.Instance);
        RoundTrip(ShipRoomDataManager.Instance);
        RoundTrip(StoreDataManager.Instance);
    }

    private static void RoundTrip<T, REP>(StaticDataManagerBase<T, REP> manager)
        where T : StaticDataManagerBase<T, REP>, new()
        where REP : StaticDataCache, new()
    {
        var collection = StaticDataManagerBase<T, REP>.Collection;
        var text = LocalData.GetLocalStaticData(collection);
        // Overwrites the device copy first, so that equal text can only come from parsing and
        // writing it again.
        LocalData.SetLocalStaticData(collection, "lost");
        manager.UpdateLocalData(text, null);
        Assert.Equal(text, LocalData.GetLocalStaticData(collection));
    }

    /// <summary>The real one, under another name.</summary>
    private static string Galaxy(string name) =>
        JsonDictionary.Write(new JsonPatterns(Content.LoadText).Expand("data/galaxy/galaxy")).Replace("\"Home\"", $"\"{name}\"");

    private void StartAgain()
    {
        // Saves before the restart and loads after it, since the device copies must outlive the
        // managers.
        LocalData.Instance.Save();
        Restart();
        LocalData.Instance.Load();
    }

    /// <summary>
    /// Answers each such request with the same data until replaced, so it must be set before the
    /// refresh.
    /// </summary>
    private void Reply(string json) => m_Backend.Scripts["SampleEvent"] = _ => BackendReply.Success(ScriptData.Parse(json));

    private void Refresh()
    {
        Manager.BeginUpdateFromGS(() => m_Answers++);
        Step(3);
    }
}
