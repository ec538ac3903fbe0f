/*
 * Covers the life of a level's scene in the track manager: starting, giving up, unloading and the
 * choice of what appears in it. The constructor writes a scene for the current level and chooses
 * it, so tests can start at once; those that need other contents write the scene again before
 * loading. Load starts the track, counts finished loads in m_Loads and steps until the level is
 * there. Loading is spread over frames, so the state is read only after stepping.
 */
namespace Tests;

public sealed class LevelLoadingTests : TrackTest
{
    private int m_Loads;

    public LevelLoadingTests()
    {
        WriteLevel(LevelScene, Rows(3));
        Track.SetLevelScene(Level);
    }

    /// <summary>A scene of its name takes the place of the level's course.</summary>
    private string LevelScene => Path.ChangeExtension(Level.Path!, ".scene");

    [Fact]
    public void ALevelReplacesTheShipAndItsRowsAreThereWhenTheCallerIsTold()
    {
        AddFile(Content.FindScene(SceneNames.Ship) + ".scene", """{ "objects": [] }""");
        LoadScene(SceneNames.Ship);
        (bool Loaded, int NextRow)? seen = null;
        Track.StartGeneratedTrack(day: true, () =>
        {
            // The current and next rows are looked up by position, so this comes before RowNext is
            // read.
            Track.FindRowIndex(Vector3.Zero);
            seen = (Track.LevelLoaded, Track.RowNext.RowIndex);
        });
        LoadingService load = Track.LoadLevelService!;
        // A second start during a load must change nothing: the service stays the same and Day
        // remains true.
        Track.StartGeneratedTrack(day: false, null);
        Assert.Same(load, LoadingService.Instance);

        RunUntil(() => Track.LevelLoaded);
        // The callback runs while LevelLoaded is still false, but the rows can already be found.
        Assert.Equal((false, 1), seen);
        Assert.Equal((true, 1f), (Track.Day, load.CompletionJobByIds(LevelJobIDs.DownloadLevel, LevelJobIDs.LoadLevel)));
        Assert.Equal("solarsystem01-world1-level0", Assert.Single(Scenes.Loaded).Name);
    }

    [Fact]
    public void WhatWasLoadedIsUnloadedEvenIfAnotherLevelIsChosenByThen()
    {
        Load();
        // Unloading has to go by what was loaded, not by the level chosen now. The second end must
        // do no harm.
        Track.SetLevelScene(Level.Next);
        Track.EndGeneratedTrack();
        Track.EndGeneratedTrack();
        Step();

        Track.FindRowIndex(Vector3.Zero);
        Assert.Empty(Scenes.Loaded);
        Assert.Null(Track.RowCurrent);
    }

    [Fact]
    public void ALoadThatIsGivenUpInAnyFrameLeavesNothingAndDoesNotDisturbTheNext()
    {
        // The load is given up after 0 to 11 frames, to strike its different stages.
        for (int frames = 0; frames < 12; frames++)
        {
            Track.StartGeneratedTrack(day: true, () => m_Loads++);
            Step(frames);
            Track.EndGeneratedTrack();
            // The load may have finished before it was given up. Counting anew here means that a
            // late callback from it would make the 1 below a 2.
            m_Loads = 0;
            // Even rounds wait and check that nothing is left; odd ones start the next load at
            // once, on top of whatever is still being cleared away.
            if (frames % 2 == 0)
            {
                Step(15);
                Assert.Empty(Scenes.Loaded);
            }

            Load();
            Step(15);
            Track.FindRowIndex(Vector3.Zero);
            Assert.Equal((1, 1), (m_Loads, Scenes.Loaded.Count));
            Assert.Same(InLevel("Row 1"), Track.RowNext.m_Instance);
            Track.EndGeneratedTrack();
            Step();
        }
    }

    [Fact]
    public void WithoutAChosenLevelNothingBeginsAndALaterStartWorks()
    {
        Track.SceneObject.Destroy();
        GeneratedTrackManager fresh = Spawn<GeneratedTrackManager>();
        fresh.SetLevelScene(null);
        fresh.StartGeneratedTrack(day: true, null);
        ExpectError("No level has been chosen");

        fresh.SetLevelScene(Level);
        fresh.StartGeneratedTrack(day: true, null);
        RunUntil(() => fresh.LevelLoaded);
    }

    [Fact]
    public void AnABTestReplacesTheSceneForLoadingAndUnloading()
    {
        WriteLevel("t/variant.scene", Rows(1));
        GameConfigurationData configuration = GameConfigurationData.Instance;
        configuration.ABLevelTestOn = true;
        AssetBundleManager.Instance.AssetDatabase!.assetBundles = [new() { Name = "b", IsLocal = true, BundlePaths = ["t/variant"] }];
        // The entry is matched by the level's own name and points to the variant inside the
        // bundle.
        configuration.LevelData = new ModelLevelData { levels = [new() { id = Level.Meta!.Name, bundleName = "b", path = "t/variant.scene" }] };
        Load();
        Assert.Equal("variant", Assert.Single(Scenes.Loaded).Name);

        // The test is switched off before unloading, yet the variant must still be the scene that
        // goes.
        configuration.ABLevelTestOn = false;
        Track.EndGeneratedTrack();
        Step();
        Assert.Empty(Scenes.Loaded);
    }

    [Fact]
    public void ASlowLoadWithoutNetworkAsksAfterFiveSecondsAndAgainAfterEachTry()
    {
        LoadScene(SceneNames.Interface);
        var device = (MemoryDevice)World.Doors.Device;
        // With the bundle manager disabled the load cannot go on, so the wait for the network
        // lasts as long as the test needs.
        AssetBundleManager.Instance.Enabled = false;
        Track.StartGeneratedTrack(day: true, null);
        for (int attempt = 0; attempt < 2; attempt++)
        {
            device.Reachability = Reachability.None;
            // 4.9 seconds bring no popup and 5.1 do. The button starts the wait afresh, which the
            // second round checks.
            Run(4.9f);
            Assert.Null(UIManager.Instance.TopPanel);
            Run(0.2f);
            device.Reachability = Reachability.Carrier;
            Assert.IsType<ConnectionPopup>(UIManager.Instance.TopPanel).ButtonEvent_YesButton();
        }

        AssetBundleManager.Instance.Enabled = true;
        RunUntil(() => Track.LevelLoaded);
    }

    /// <summary>
    /// The number in a name picks its bit: Bean-40 goes with bit 40, a bean without a number with
    /// bit 63, and Secret-3 with bit 13 rather than 3. A set bit hides the object. Coins appear
    /// even with all bits set (-1), and at night a ghost takes their place.
    /// </summary>
    [Theory]
    [InlineData("CurrencyB_Bean", "Bean-40", 1L << 40, true, null)]
    [InlineData("CurrencyB_Bean", "Bean-40", 1L << 8, true, "coin")]
    [InlineData("CurrencyB_Bean", "Bean", 1L << 63, true, null)]
    [InlineData("CurrencyC_Route", "Secret-3", 1L << 13, true, null)]
    [InlineData("CurrencyC_Route", "Secret-3", 1L << 3, true, "coin")]
    [InlineData("BlueCoin", "Blue-0", -1, true, "coin")]
    [InlineData("Trophy", "Trophy-0", 0, true, null)]
    [InlineData("Coin", "Coin-0", -1, true, "coin")]
    [InlineData("Coin", "Coin-0", 0, false, "ghost")]
    public void ACollectableAppearsByProgressAndTimeOfDay(string record, string name, long collected, bool day, string? shown)
    {
        // Only the matching field gets the value, so a bean that looked at the routes' bits would
        // be found out.
        Level.PersistentData.RawZimbleBeansCollected = record.StartsWith("CurrencyC") ? 0 : collected;
        Level.PersistentData.RawSecretRoutesCollected = record.StartsWith("CurrencyB") ? 0 : collected;
        WriteLevel(LevelScene, Place("CollectableReference", record, name: name));
        Load(day);

        Assert.Equal(shown, ChildrenOf(name).SingleOrDefault()?.Name);
        Assert.Equal(shown == "coin", InLevel(name).GetComponent<CollectableReference>()!.CollectableActive);
    }

    [Theory]
    [InlineData(true, "disc hex")]
    [InlineData(false, "disc hex tree")]
    public void ChunksAreDrawnFromTheSharedOnesAndThoseOfTheTimeOfDay(bool day, string drawn)
    {
        string stretch = Node("Stretch", """ "TemplateReference": { "m_Templates": ["t/disc", "t/hex"], "m_NightOnlyTemplates": ["t/tree"] } """);
        // Forty draws make it very unlikely that one of the two or three templates is missing by
        // chance.
        WriteLevel(LevelScene, Node("All", "", children: [.. Enumerable.Repeat(stretch, 40)]));
        Load(day);

        Assert.Equal(drawn, string.Join(' ', ChildrenOf("All").Select(child => child.GetChild(0).Name).Distinct().Order()));
    }

    private void Load(bool day = true)
    {
        Track.StartGeneratedTrack(day, () => m_Loads++);
        RunUntil(() => Track.LevelLoaded);
    }
}
