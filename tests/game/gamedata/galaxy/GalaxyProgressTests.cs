/*
 * Checks what the records of levels, sectors and planets remember, on the small galaxy that
 * GalaxyTest builds. Tests reach a record through PersistentData of a node in the tree, change it,
 * and then read counts or totals that the tree works out from the records. Changes to a record
 * must also mark GameProgress as dirty, since that flag tells that there is something to save.
 */
namespace Tests;

public class GalaxyProgressTests : GalaxyTest
{
    [Fact]
    public void BeansAreReplacedButRoutesAndHighScoresOnlyGrow()
    {
        var record = Level("a0").PersistentData;
        // Bits 0, 2 and 63 are set. The sign bit has to count like the others, which makes three.
        record.RawZimbleBeansCollected = record.RawCharactersCollected = record.RawSecretRoutesCollected = 0b101 | long.MinValue;
        record.RegisterHighScore(500);
        Assert.Equal((3, 3), (record.ZimbleBeansCollectedCount, record.CharactersCollectedCount));

        // Beans and characters now hold just bit 1, so they count 1. Routes are merged with the
        // old bits: 0, 1, 2 and 63, so they count 4.
        record.RawZimbleBeansCollected = record.RawCharactersCollected = record.RawSecretRoutesCollected = 0b10;
        record.RegisterHighScore(200);
        // Both deaths stay in the sector's total, while completing the level sets the count since
        // the last completion back to 0.
        record.OnPlayerDied();
        record.OnPlayerDied();
        record.OnLevelComplete();

        Assert.Equal((1, 1, 4), (record.ZimbleBeansCollectedCount, record.CharactersCollectedCount, record.SecretRoutesCollectedCount));
        Assert.Equal((500, 2, 0), (record.HighScore, Level("a0").Sector.PersistentData.NumberOfDeaths, record.NumberOfDeathsSinceLastComplete));
    }

    [Fact]
    public void EveryChangeOfARecordIsSavedNextTime()
    {
        var level = Level("b1");
        var (record, sector, planet) = (level.PersistentData, level.Sector.PersistentData, level.Sector.Planet.PersistentData);
        Action[] changes =
        [
            record.RegisterStartRun, record.OnPlayerDied, record.OnLevelComplete, () => record.RegisterHighScore(1),
            () => record.SetZimbleBeanData(1), () => record.SetCharacterData(1), () => record.SetSecretRoutesCollected(1),
            () => record.LevelPlayed = true, () => record.LevelComplete = true, () => record.NumberOfTimesCompleted++,
            () => record.DateFirstCompleted++, () => record.DateLastCompleted++,
            () => sector.SectorUnlocked = true, () => sector.SectorComplete = true, () => sector.SectorCompletedTime++,
            () => sector.RewardGivenOut = true, () => sector.BonusMissionsRewardGivenOut = true,
            () => planet.PlanetUnlocked = true, () => planet.RewardGivenOut = true, () => Galaxy[0].PersistentData.ReachedSpaceship = true,
        ];

        // The flag is cleared before each change, so that no entry can pass on the strength of the
        // one before it.
        Assert.All(changes, change =>
        {
            GameProgress.Instance.IsDirty = false;
            change();
            Assert.True(GameProgress.Instance.IsDirty);
        });

        // The first three flags stay set once they are true; SectorComplete is the one that can be
        // taken back.
        sector.SectorUnlocked = false;
        sector.RewardGivenOut = false;
        sector.BonusMissionsRewardGivenOut = false;
        sector.SectorComplete = false;
        Assert.True(sector is { SectorUnlocked: true, RewardGivenOut: true, BonusMissionsRewardGivenOut: true, SectorComplete: false });
    }

    [Fact]
    public void ContentNewerThanTheSaveGetsItsRecordsInAnyOrderAndCanBeReached()
    {
        var system = Galaxy[0].PersistentData;
        // Planet 1 has no record until something asks for one through the tree.
        Assert.Null(system.GetPlanet(1));

        // The record of the later level is made first. The completed levels still come back in the
        // order of the galaxy, not in that of the records.
        Play("b3 a1");
        Assert.Equal("a1 b3", Guids(Galaxy.GetCompletedLevels()));
        Assert.Null(Level("a2").Sector.PersistentData.GetLevel(2));
        // A played level does not open its planet, so there is no unlocked sector yet; once the
        // planet is open, its first sector counts.
        Assert.Null(Galaxy[0][1].HighestUnlockedSector);

        Galaxy[0][1].PersistentData.PlanetUnlocked = true;
        Assert.Same(Galaxy[0][1][0], Galaxy[0][1].HighestUnlockedSector);
    }

    [Fact]
    public void ASectorAddsUpItsLevels()
    {
        var record = Level("a0").PersistentData;
        record.SetZimbleBeanData(0b111);
        record.SetSecretRoutesCollected(0b10);
        Play("a1");

        // Beans, secret routes and levels are added up. The sector offers 5 + 1 beans, 2 routes
        // and 2 levels; reached are 3 beans, 1 route and the played a1.
        Assert.Equal((6 + 2 + 2, 3 + 1 + 1), (Galaxy[0][0][0].TotalToCompleteInSector, Galaxy[0][0][0].TotalCompleted));
        Assert.Equal((2, 5), (Galaxy[0].MissionsInSolarSystem, Galaxy[0].TotalCompleted));
        Assert.Equal("a1", Guids(Galaxy.GetNightLevels()));
    }

    [Fact]
    public void PlanetsThatShareAKindOfBeanAreCountedTogether()
    {
        var beans = Galaxy[0][0].CurrencyBType!;
        // The wrong amount of 100 must be replaced by the recount, not added to it. What was spent
        // stays: 9 - 2 = 7.
        beans.SetAmountCollected(100);
        beans.SetAmountSpent(2);
        Level("a0").PersistentData.SetZimbleBeanData(0b1111);
        // The level table lists no beans for b2, yet its five bits count: the sum comes from the
        // records, 4 + 5 = 9.
        Level("b2").PersistentData.SetZimbleBeanData(0b11111);

        Galaxy.SetCurrencyCollected();

        Assert.Equal((9, 7), (beans.AmountCollected, beans.AmountOwned));
        Assert.Equal([9, 0, 0], Enum.GetValues<QuestCollectCurrencyB.eCurrencyBType>().Select(Galaxy.PlayerTotalZimbleBeansByQuestType));
    }
}
