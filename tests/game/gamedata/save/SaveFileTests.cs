/*
 * Checks the behaviour around the saved values: when the composite counts as changed, what a reset
 * keeps, and how records are built, moved and limited. The tests work on shared instances such as
 * GameProgress, Wallet, MiscData and Settings, so a value set through one object is read back
 * through another. Where static data or loading jobs matter, a test steps the game until they have
 * run. The last two tests cover a string list and two preference stores on their own.
 */
namespace Tests;

/// <summary>What the single save files do besides holding values.</summary>
public sealed class SaveFileTests : SaveTest
{
    private static GameProgress Progress => GameProgress.Instance;

    [Fact]
    public void ChangingAnyRecordMakesTheCompositeDirtyButTheQuietValuesDoNot()
    {
        Load();
        // The first entry assigns a value to itself, so assignment alone counts as a change even
        // when the value stays equal.
        Action[] changes =
        [
            () => Progress.CurrentSector = Progress.CurrentSector.Value,
            () => GameProgress.SetCheckpoint(0, 1),
            () => Progress.GetBoostUserData("Shield").Quantity++,
            () => Progress.GetCharacterUserData("Moss").XP++,
            () => Progress.GetEventUserData("C01").EventComplete = true,
            () => Progress.CinemaData.PostersCollected++,
            () => Progress.SolarSystemData(0)!.GetPlanet(0)!.GetSector(0)!.GetLevel(0)!.OnPlayerDied(),
            () => GameProgress.EarlyAccess.Boot = !GameProgress.EarlyAccess.Boot,
            () => MiscData.Instance.OnEnterShop(),
            () => Wallet.AddStars(1),
        ];
        // The list runs twice with a save after each change, so a change that is noticed only when
        // its record is first created would fail in the second pass.
        foreach (Action change in changes.Concat(changes))
        {
            change();
            Assert.True(Composite.IsDirty);
            Save();
        }

        // The first purchase is saved before the quiet group begins, so only a repeated
        // Purchase(4) is claimed to change nothing.
        Wallet.Purchase(4);
        Save();
        Wallet.Purchase(4);
        Wallet.RunsToLevelUp++;
        MiscData.Instance.FacebookLoginRemainingAttempts--;
        GameProgress.EarlyAccess.Connect = false;
        // This index lies one past the last checkpoint, so the call must not touch the saved data.
        GameProgress.SetCheckpoint(CheckpointTable.Instance.NumCheckpoints, 1);
        Assert.False(QuestSaveFile.Instance.HasQuestRewardBeenCollected("unknown"));
        Assert.False(Composite.IsDirty);
    }

    [Fact]
    public void ResettingKeepsOnlyTheFewLastingValues()
    {
        // Both records are fetched before the reset, so that the later checks can compare identity
        // as well as values.
        BoostUserData boost = Progress.GetBoostUserData("Shield");
        EventUserData chase = Progress.GetEventUserData("C01");
        boost.Quantity = 3;
        chase.PointsCollected = 9;
        Progress.NumberOfLives = 4;
        Wallet.CurrencyGems = 5;
        (Progress.ShownCostumeAdNotice, Progress.PlayerOnShip) = (true, 1);
        (Settings.Instance.m_CurrentSensibility, MiscData.Instance.FacebookLoginRemainingAttempts) = (2, 0);

        Composite.Reset();

        // Lives go back to -1 and not to 0, unlike the quantity and the gems.
        Assert.Equal((0, -1, 0), (boost.Quantity, Progress.NumberOfLives.Value, Wallet.CurrencyGems));
        // The boost record is cleared in place, while the event record is replaced. A reference to
        // an event record is therefore stale after a reset.
        Assert.Same(boost, Progress.GetBoostUserData("Shield"));
        Assert.NotSame(chase, Progress.GetEventUserData("C01"));
        Assert.Equal((true, 1), (Progress.ShownCostumeAdNotice.Value, Progress.PlayerOnShip.Value));
        Assert.Equal((2, 0), (Settings.Instance.m_CurrentSensibility.Value, MiscData.Instance.FacebookLoginRemainingAttempts));
    }

    [Fact]
    public void TheGalaxyRecordsAreBuiltWhenAStartUpHasItsStaticDataJobAhead()
    {
        Load();
        Step(3);
        Assert.Null(Progress.SolarSystemData(2));

        // The graph that signs the player in has a job with the same number.
        InitServicesLoadingService.Load(3f);
        // One step is enough for the build further down, so the same single step would reveal a
        // build set off by the wrong graph.
        Step();
        Assert.Null(Progress.SolarSystemData(2));

        InitialLoadingService.Load(InitialLoadingScreen.Create(), new SceneObject(), Spawn<UpdatePopup>());
        Step();

        List<Planet.PlanetUserData> planets = Progress.SolarSystemData(0)!.ExposePlanets;
        Assert.Equal(LevelManager.Instance[0].Length, planets.Count);
        Assert.All(planets, planet => Assert.False(planet.PlanetUnlocked));
        // The first of four sectors is open from the beginning, even though the planet itself is
        // still locked.
        Assert.All(planets, planet => Assert.Equal([true, false, false, false], planet.ExposeSectors.Select(sector => sector.SectorUnlocked)));
        Assert.Equal(LevelManager.Instance[0][0][0].Length, planets[0].ExposeSectors[0].ExposeLevels.Count);
        Assert.NotEmpty(Progress.SpecialSystemData(0)!.ExposePlanets);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AReplicatorRecordMovesFromItsFormerKeyUnlessTheNewOneIsTaken(bool isTaken)
    {
        // The record for "Gold" must be requested before the one for "Replicator2" exists, or the
        // lookup would move the former record instead of making a new one.
        ReplicatorUserData? current = isTaken ? Progress.GetReplicatorUserData("Gold") : null;
        ReplicatorUserData former = Progress.GetReplicatorUserData("Replicator2");

        Assert.Same(current ?? former, Progress.GetReplicatorUserData("Gold"));
        // In both cases the former key has given up its record, so asking for it again yields a
        // different one.
        Assert.NotSame(former, Progress.GetReplicatorUserData("Replicator2"));
    }

    /// <summary>
    /// High quality starts above 6144 megabytes, and 3072 still counts as low. The last row is a
    /// second boot: 9000 megabytes and a Portuguese locale change neither the saved language nor
    /// the medium quality.
    /// </summary>
    [Theory]
    [InlineData(1, LanguageEnum.pt_br, "de_DE", 6145, LanguageEnum.en, Settings.QUALITY_HIGH)]
    [InlineData(1, LanguageEnum.pt_br, "pt_PT", 6144, LanguageEnum.pt_br, Settings.QUALITY_MEDIUM)]
    [InlineData(1, LanguageEnum.fr, "en_GB", 3072, LanguageEnum.pt_br, Settings.QUALITY_LOW)]
    [InlineData(2, LanguageEnum.en, "pt_BR", 9000, LanguageEnum.en, Settings.QUALITY_MEDIUM)]
    public void OnlyTheFirstBootAsksTheMachine(int boot, LanguageEnum saved, string locale, int memory, LanguageEnum language, int quality)
    {
        (Machine.Locale, Machine.MemoryMegabytes) = (locale, memory);
        (Settings.Instance.BootCount, Settings.Instance.m_CurrentLanguage) = (boot, (int)saved);

        Settings.Instance.OnBoot();

        Assert.Equal(((int)language, language.ToString()), (Settings.Instance.m_CurrentLanguage.Value, LocalisationManager.Instance.CurrentLanguage));
        // The boot time is set on the second boot too, not just on the first.
        Assert.Equal((quality, Time.UtcNow.Ticks), (Quality.Level, Settings.Instance.TimeBooted));
    }

    /// <summary>
    /// From 1200 the first day takes 500 and the next two days take 200 together, leaving 500.
    /// After 30 days the value stops at 0, and a clock set back by two days takes nothing.
    /// </summary>
    [Theory]
    [InlineData(0, 1200)]
    [InlineData(1, 700)]
    [InlineData(3, 500)]
    [InlineData(30, 0)]
    [InlineData(-2, 1200)]
    public void ThePlayerValueFallsByItsBandForEachCalendarDay(int days, int expected)
    {
        MiscData.Instance.AddMetaValue(1200);
        Assert.Equal(1200, MiscData.Instance.PlayerRunningMetaValue);

        // One minute past midnight shows that dates are counted and not spans of 24 hours.
        Clock.UtcNow = Clock.UtcNow.Date.AddDays(days).AddMinutes(1);

        Assert.Equal(expected, MiscData.Instance.PlayerRunningMetaValue);
        Assert.Equal(1_000_000, MiscData.SubtractDailyAmount(1_000_000));
    }

    [Fact]
    public void AQuestCountsUpToItsTotalAndPaysItsStarOnce()
    {
        StaticData.RefreshAll(null, null);
        // The quest list can be used only once the refreshed data is reported as valid.
        RunUntil(() => QuestDataManager.Instance.DataValid);
        // The quest needs more than one subtask so that a progress of 1 leaves it unfinished.
        Quest quest = QuestDataManager.Instance.AllQuests
            .First(quest => quest is { GetStarsAward: 1, GetTotalSubTaskCount: > 1 } and not IQuestProgressOverride);
        QuestSaveFile quests = QuestSaveFile.Instance;

        quests.AddToQuestProgress(quest, 1);
        Assert.Equal(0, quests.CollectQuestStars(quest));
        // Progress is already 1, so a plain int sum would overflow here. The result must stop at
        // the total instead.
        quests.AddToQuestProgress(quest, int.MaxValue);

        Assert.Equal(quest.GetTotalSubTaskCount, quests.GetQuestProgress(quest));
        // The tuple is evaluated from left to right: the first collection pays 1, the second pays
        // 0, and the wallet is read last.
        Assert.Equal((1, 0, 1), (quests.CollectQuestStars(quest), quests.CollectQuestStars(quest), Wallet.Stars));

        quests.Reset();
        Assert.False(quest.IsComplete || quest.RewardCollected);
    }

    [Fact]
    public void AnUnlistedCheckpointGroupGetsNoSavedSlot()
    {
        var group = new CheckpointGroup();

        Assert.Equal(1, CheckpointTable.Instance.GetCheckpointGroup(1)!.ID);
        Assert.Equal(0, GameProgress.GetCheckpoint(1));
        // The first read of ID answers -1 and reports the error, while the next read answers the
        // last index of the table. The order of these reads therefore matters. The saved value
        // stays -1, whereas a listed group starts at 0.
        Assert.Equal(-1, group.ID);
        ExpectError("not found in lookup table");
        Assert.Equal((CheckpointTable.Instance.NumCheckpoints - 1, -1f), (group.ID, GameProgress.GetCheckpoint(group.ID)));
    }

    [Fact]
    public void TheStringListRemovesTheFirstMatchAndFillsAListAnew()
    {
        var list = new SerializableStringList();
        List<string> texts = ["stale"];
        list.AddRange(["a", "b", "a"]);

        // Removing the first "a" from a, b, a leaves b, a. The capital "A" matches nothing, so
        // case counts.
        Assert.True(list.Remove("a") && !list.Remove("A"));
        list[0] = "c";
        // The target list is emptied before it is filled, so "stale" does not survive.
        list.GetStringList(texts);

        Assert.Equal(["c", "a"], texts);
    }

    [Fact]
    public void TheAdaptorsKeepEveryDigitInStoresOfTheirOwn()
    {
        var (own, second) = (new DefaultPlayerPrefsAdaptor(), new ObscuredPrefsAdaptor());
        // A double cannot hold 2^53 + 1 exactly, so this value would reveal a detour through
        // floating point. Likewise 0.1 + 0.2 is 0.30000000000000004 and suffers if digits are cut.
        own.SetLong("long", (1L << 53) + 1);
        own.SetDouble("double", 0.1 + 0.2);
        own.SetString("yes", "yes");
        own.SetString("no", "FALSE");
        // The key "long" is used in both adaptors with different values, which would collide in a
        // common store.
        second.SetUInt("long", uint.MaxValue);
        second.SetColor("colour", new Colour(0.1f, 0.2f, 0.3f, 0.4f));
        Restart();

        Assert.Equal(((1L << 53) + 1, 0.1 + 0.2), (own.GetLong("long"), own.GetDouble("double")));
        // The fallback is true in both calls, so the false for "no" can come only from reading the
        // text "FALSE" regardless of case.
        Assert.Equal((true, false), (own.GetBool("yes", true), own.GetBool("no", true)));
        Assert.Equal((uint.MaxValue, new Colour(0.1f, 0.2f, 0.3f, 0.4f)), (second.GetUInt("long"), second.GetColor("colour")));
        // For a missing key the fallback byte 7 is repeated to the requested length of 2.
        Assert.Equal([7, 7], second.GetByteArray("none", 7, 2));
    }
}
