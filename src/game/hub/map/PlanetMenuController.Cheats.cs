/*
 * Changes saved progress directly and then brings the map's counters into line. Completing a level
 * collects its beans, saves it, advances a mission through Advance, and ends in ShowAsDone, which
 * marks the level and opens the one after it. AddStarsToWallet touches missions only, and
 * UnlockAllSectorsAndLevels works planet by planet through a callback. The level lists are lazy
 * and follow the order of m_Planets.
 */
namespace Zimbler.Hub;

// Progress without playing, for the developer console.
public sealed partial class PlanetMenuController
{
    private IEnumerable<SectorInstance> AllSectors => m_Planets.SelectMany(planet => planet.Sectors);

    private IEnumerable<LevelInstance> AllLevels => AllSectors.SelectMany(sector => Enumerable.Range(0, sector.LevelCount).Select(index => sector.GetLevel(index)!));

    /// <summary>Finishes missions in the order of the map until the wallet holds that many stars.</summary>
    public void AddStarsToWallet(ushort target)
    {
        // The wallet is checked before each mission, after the one before was paid, so it may end
        // above the target: at 9 of 10, a mission that pays 3 leaves 12.
        foreach (Quest quest in AllLevels.SelectMany(MissionsOf).TakeWhile(_ => Wallet.Stars < target))
        {
            Advance(quest, StepsLeft(quest));
        }
    }

    public void CompleteSelectedLevel()
    {
        if (m_SelectedLevel == null)
        {
            return;
        }

        LevelInstance level = m_SelectedLevel;
        UnlockDueSectors();
        SaveWithAllBeans(level);
        // Availability is ignored so that a mission the player could not start yet is found too.
        if (QuestManager.Instance.GetCurrentQuestForLevel(new LevelDefinition(level.LevelData), ignoreAvailability: true) is { } quest)
        {
            Advance(quest, StepsLeft(quest));
        }

        ShowAsDone(level);
    }

    /// <summary>A first mission that takes several steps gets only one.</summary>
    public void CompleteAllLevels()
    {
        foreach (LevelInstance level in AllLevels)
        {
            SaveWithAllBeans(level);
            if (MissionsOf(level) is [{ } first, ..])
            {
                Advance(first, 1);
            }

            // This must run in map order. It shows the next level as open but incomplete, and the
            // next round then marks that one complete; backwards, levels already done would lose
            // their mark.
            ShowAsDone(level);
        }

        UnlockDueSectors();
    }

    /// <summary>
    /// Takes the level just finished and opens what follows: the next level, else the planet's next
    /// sector, else the first sector of the next planet. After the last sector of planet 0, that is
    /// sector 0 of planet 1. At the very end nothing happens.
    /// </summary>
    public void UnlockNextLevel(int planet, int sector, int level)
    {
        SectorInstance? place = GetCurrentPlanetInstance(planet)?.GetSector(sector);
        // Checked from the outside in, so the log names the outermost index that fails.
        string? wrong = GetCurrentPlanetInstance(planet) == null ? "Planet" : place == null ? "Sector" : place.GetLevel(level) == null ? "Level" : null;
        if (wrong != null)
        {
            s_Log.WriteError($"[PlanetMenuController] {wrong} index out of range");
        }
        else if (place!.GetLevel(level + 1) is { } next)
        {
            next.EnableCounter(locked: false, complete: false);
        }
        else if ((m_Planets[planet].GetSector(sector + 1) ?? GetCurrentPlanetInstance(planet + 1)?.GetSector(0)) is { } following)
        {
            StartRoutine(following.UnlockSector(0f));
        }
    }

    public void UnlockAllSectorsAndLevels()
    {
        for (int planet = 0; planet < m_Planets.Count; planet++)
        {
            UnlockPlanet(m_CurrentSystem, planet, PostPlanetUnlockCallback);
        }
    }

    private static IReadOnlyList<Quest> MissionsOf(LevelInstance level) => QuestManager.Instance.GetAllQuestsForLevel(new LevelDefinition(level.LevelData));

    /// <summary>
    /// With 2 of 5 steps done this gives 3, and 0 for a finished mission.
    /// </summary>
    private static int StepsLeft(Quest quest) => quest.GetTotalSubTaskCount - quest.GetCompleteSubTaskCount;

    // Neither call does anything to a mission that is done and paid.
    private static void Advance(Quest quest, int steps)
    {
        // Progress goes first, so that a mission finished by these steps can be paid straight
        // away.
        QuestSaveFile.Instance.AddToQuestProgress(quest, steps);
        QuestSaveFile.Instance.CollectQuestStars(quest);
    }

    private static void UnlockDueSectors() => Galaxy.GetSectorsToUnlock().ForEach(sector => sector.PersistentData.SectorUnlocked = true);

    private static void SaveWithAllBeans(LevelInstance level)
    {
        // Every bean is collected before the save that follows. A level without beans is just
        // saved.
        for (int bean = 0; bean < level.TotalZimbleBeansCount; bean++)
        {
            GameController.Instance.Collect(bean, "ZimbleBean");
        }

        GameController.Instance.SaveLevelDataCollectEverything(level.LevelData);
    }

    private void ShowAsDone(LevelInstance level)
    {
        var place = new LevelDefinition(level.LevelData);
        level.EnableCounter(locked: false, complete: true);
        UnlockNextLevel(place.Planet, place.Sector, place.Level);
    }

    private void PostPlanetUnlockCallback()
    {
        // The callback is not told which planet it is for, so each call covers the sectors of all
        // planets in m_Planets.
        foreach (SectorInstance sector in AllSectors)
        {
            sector.Data.PersistentData.SectorUnlocked = true;
            GameController.Instance.RewardPlayerAtEndOfSector(sector.Data, null);
            StartRoutine(sector.UnlockSector(0f));
        }
    }
}
