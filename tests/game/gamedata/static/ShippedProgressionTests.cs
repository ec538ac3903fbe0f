/*
 * Plays through the shipped data by rule, without scenes, to show that the game can be finished
 * and that its costs, missions and calendar fit together. The constructor initialises the managers
 * from the shipped copies, and the tests then read them through their singletons. Progress is made
 * by setting the persistent flags directly and asking the galaxy what may be unlocked next.
 */
namespace Tests;

/// <summary>Whether the shipped data makes a game that can be played through.</summary>
public class ShippedProgressionTests : WorldTest
{
    public ShippedProgressionTests()
    {
        // With the backend unavailable the refresh falls back on the shipped data, so the tests
        // judge exactly that.
        LocalBackend.InstallSignedIn().Available = false;
        StaticData.RefreshAll(null, null);
        AddRoster();
    }

    private static LevelManager Galaxy => LevelManager.Instance;

    [Fact]
    public void PlayingWhateverIsOpenLeadsThroughEveryLevelWithEnoughStarsAndAllRewards()
    {
        Spawn<GameController>();
        Galaxy[0][0].PersistentData.PlanetUnlocked = true;
        var played = new List<LevelField>();
        // Takes the first open level each time and earns one star for it, the least a player could
        // have. The loop ends because each pass marks its level as played; if an unlock asks for
        // too much, it ends early and the list comes out short.
        while (Galaxy.Levels.FirstOrDefault(IsOpenAndNew) is { } level)
        {
            played.Add(level);
            level.PersistentData.LevelPlayed = level.PersistentData.LevelComplete = true;
            Wallet.AddStars(1);
            Galaxy.GetPlanetsToUnlock().ForEach(planet => planet.PersistentData.PlanetUnlocked = true);
            Galaxy.GetSectorsToUnlock().ForEach(sector => sector.PersistentData.SectorUnlocked = true);
        }

        // Compares order as well as content, so a level that opens later than its successor fails
        // too.
        Assert.Equal(Galaxy.Levels, played);
        Assert.Equal(12, Galaxy.GetSectorsWithRewards().Count(sector => sector is { SectorRewardItem: not null, BonusMissionsRewardItem: not null }));

        static bool IsOpenAndNew(LevelField level) => level is
        {
            PersistentData.LevelPlayed: false, LevelLocked: false,
            Sector: { PersistentData.SectorUnlocked: true, Planet.PersistentData.PlanetUnlocked: true },
        };
    }

    [Fact]
    public void EachPlanetHasTheBeansThatItsRoomsAndTasksAskFor()
    {
        foreach (var planet in Galaxy[0])
        {
            var rooms = ShipRoomDataManager.Instance.Where(room => room.LevelToUnlock.Planet == planet.Index);
            var tasks = QuestDataManager.Instance.AllQuests.OfType<QuestCollectCurrencyB>()
                .Where(task => task.PickupType == planet.CurrencyBType!.QuestPickupType);

            // Upgrade costs add up over the planet's rooms, whereas only the largest of the
            // collecting tasks has to fit. The lower bound of 1 also catches a planet without
            // costs.
            Assert.InRange(rooms.SelectMany(room => room.LevelData).Sum(upgrade => upgrade.UpgradeCost.Cost), 1, planet.ZimbleBeansOnPlanet);
            Assert.InRange(tasks.Max(task => task.GetTotalSubTaskCount), 1, planet.ZimbleBeansOnPlanet);
        }
    }

    [Fact]
    public void EveryLevelHasMissionsAndEveryKindOfTaskThatIsCountedOccurs()
    {
        var quests = QuestDataManager.Instance.AllQuests.ToList();

        Assert.All(Galaxy.Levels, level => Assert.Contains(quests, quest => quest.MissionLevel == new LevelDefinition(level)));
        Assert.Equal(15, quests.DistinctBy(quest => quest.QuestType).Count());
    }

    [Theory]
    [InlineData("2026-12-26", "A01 X01")]
    [InlineData("2027-01-02", "B01")]
    [InlineData("2027-02-14", "B01 V01")]
    [InlineData("2031-12-25", "A01 X01")]
    [InlineData("2060-02-14", "B01 V01")]
    public void TheCalendarKeepsItsHolidaysAndHasOneGuestEveryWeekend(string day, string events)
    {
        // Parse gives a time without a kind, and SpecifyKind labels it UTC without shifting it.
        // Noon keeps the case away from the day's edges.
        Clock.UtcNow = DateTime.SpecifyKind(DateTime.Parse(day).AddHours(12), DateTimeKind.Utc);
        EventDataManager.Instance.InitializeManager();

        Assert.Equal(events, string.Join(' ', EventDataManager.Instance.Where(data => data.EventShouldBeActive)));
    }
}
