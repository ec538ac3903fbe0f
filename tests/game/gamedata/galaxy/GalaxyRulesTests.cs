/*
 * Checks the rules by which levels, planets, sectors and rewards open on the small galaxy of
 * GalaxyTest. Each test sets records with Play or by hand, then asks the galaxy what is due. The
 * galaxy only reports what could be opened or given out; the tests set the matching flag
 * themselves to see the entry disappear.
 */
namespace Tests;

public class GalaxyRulesTests : GalaxyTest
{
    [Fact]
    public void ALevelOpensWhenTheOneBeforeItOnItsPlanetHasBeenPlayed()
    {
        Play("a1");

        // The first level of each planet is open, and a2 follows the played a1. a1 itself is still
        // locked because a0 has not been played.
        Assert.Equal("a0 a2 b0", Guids(Galaxy.Levels.Where(level => !level.LevelLocked)));
    }

    /// <summary>
    /// The first sector asks for 2 stars. Outside saga mode, playing both levels opens the next
    /// sector and the stars matter only for the reward. In saga mode both levels must be complete,
    /// and opening needs the stars too.
    /// </summary>
    [Theory]
    [InlineData(false, "a0", "", 9, false, false)]
    [InlineData(false, "a0 a1", "", 0, true, false)]
    [InlineData(false, "a0 a1", "", 2, true, true)]
    [InlineData(true, "a0 a1", "a0", 9, false, false)]
    [InlineData(true, "", "a0 a1", 1, false, false)]
    [InlineData(true, "", "a0 a1", 2, true, true)]
    public void StarsAndSagaModeDecideWhatAFinishedSectorOpens(bool saga, string played, string complete, ushort stars, bool opens, bool rewards)
    {
        if (saga)
        {
            // Unless told otherwise it turns saga mode on with the very first level.
            Spawn<GameController>();
        }
        // Sectors of a locked planet are not offered, so the planet has to be opened first.
        Galaxy[0][0].PersistentData.PlanetUnlocked = true;
        Play(played);
        Play(complete, complete: true);
        Wallet.AddStars(stars);

        Assert.Equal(opens ? [Galaxy[0][0][1]] : [], Galaxy.GetSectorsToUnlock());
        Assert.Equal(rewards ? [Galaxy[0][0][0]] : [], Galaxy.GetSectorsWithRewards());

        Galaxy[0][0][0].PersistentData.RewardGivenOut = true;
        Assert.Empty(Galaxy.GetSectorsWithRewards());
    }

    [Fact]
    public void APlanetOpensWithItsLevelAndOneThatNamesNoLevelNever()
    {
        Play("a0");
        // Planet 1 waits for level 1 of the first sector, which is a1. Planet 0 waits for a level
        // on a planet 9 that does not exist, so it stays out of the list and logs an error.
        Assert.Empty(Galaxy.GetPlanetsToUnlock());

        Play("a1");
        Assert.Same(Galaxy[0][1], Assert.Single(Galaxy.GetPlanetsToUnlock()));

        Galaxy[0][1].PersistentData.PlanetUnlocked = true;
        Assert.Empty(Galaxy.GetPlanetsToUnlock());
        ExpectError("The galaxy has no System 0, Planet 9");
    }

    [Fact]
    public void AForcedLockHoldsItsSectorAndTheLaterOnes()
    {
        var planet = Galaxy[0][1];
        Play("b0 b1 b2 b3");
        // All levels have been played, but the planet is still locked.
        Assert.Empty(Galaxy.GetSectorsToUnlock());
        Assert.Null(Galaxy.LastSectorUnlocked);

        planet.PersistentData.PlanetUnlocked = true;
        Assert.Same(planet[1], Assert.Single(Galaxy.GetSectorsToUnlock()));
        Assert.Equal((false, true), (Galaxy[0][0].IsComplete, planet.IsComplete));

        // The forced lock is on sector 2. The flag set on sector 3 has no effect behind it, so
        // sector 1 remains the last one unlocked.
        planet[1].PersistentData.SectorUnlocked = planet[3].PersistentData.SectorUnlocked = true;
        Assert.Same(planet[1], Galaxy.LastSectorUnlocked);
        Assert.Same(planet[2], Galaxy.NextLockedSector);
    }

    [Fact]
    public void TheSectorRewardPrefersItsBucketAndTheBonusItsFixedItem()
    {
        // With chance held at 0, the "Prism" bucket gives Coins1000. Sector 1 shows the
        // preference, as it names both a bucket and an item; in sector 2 the unknown bucket "Lost"
        // falls back to the fixed Gems5.
        HoldChanceAt(0);

        Assert.Equal([null, "Coins1000", "Gems5", null], Galaxy[0][0].Select(sector => sector.SectorRewardItem?.Name));
        Assert.Equal([null, "Gems10", "Coins1000", null], Galaxy[0][0].Select(sector => sector.BonusMissionsRewardItem?.Name));
        ExpectError("DropRateBucket name provided is invalid");
    }

    [Fact]
    public void TheBonusIsDueOnceAllMissionsAreCollectedIfThereIsOne()
    {
        var sector = Galaxy[0][0][1];
        foreach (var mission in QuestDataManager.Instance.AllQuests)
        {
            QuestSaveFile.Instance.AddToQuestProgress(mission, 10);
            // Sector 2 has a bonus and no missions, so it is due from the start. Sector 1 has to
            // wait until its last mission is collected; being finished is not enough.
            Assert.Same(Galaxy[0][0][2], Assert.Single(Galaxy.GetSectorsBonusMissionRewards()));
            QuestSaveFile.Instance.CollectQuest(mission);
        }
        Assert.Equal((2, 2, true), (sector.MissionsComplete, sector.NumSectorMissionsRewardCollected, sector.BonusRewardAvailable));

        sector.PersistentData.BonusMissionsRewardGivenOut = true;
        Assert.False(sector.BonusRewardAvailable);
    }
}
