/*
 * Takes one step on the map for each turn of the main loop, while the map is open. StepOnTheMap
 * looks afresh at what is shown and does the first thing that applies: collect, tidy up, leave, go
 * back, travel or choose. Nothing is remembered between steps, so the order of the branches is the
 * order of importance. Choose ends the visit by starting a level, which the next turn then plays.
 */
using View = Zimbler.Hub.PlanetMenuController.View;

namespace Tests;

// On the map: the missions that are met, the skill, and the next level.
public partial class PlayThrough
{
    /// <summary>The next level or, while that is shut, the one before it that he has played least.</summary>
    private static LevelField? LevelToPlay => NextLevel is not { Sector.PersistentData.SectorUnlocked: false }
        ? NextLevel
        : LevelManager.Instance.Levels.TakeWhile(level => level != NextLevel).Reverse().MinBy(level => level.PersistentData.NumberOfTimesCompleted);

    /// <summary>He tries the bugle and the blaster for a sector each.</summary>
    private static int SkillFor(Sector sector) => sector is { Planet.Index: 1, Index: 1 or 2 } ? sector.Index : 0;

    /// <summary>
    /// Gives -1 when no mission is met. The index also serves as the number of the slot whose
    /// button is clicked.
    /// </summary>
    private static int MetMissionOf(Sector sector) => QuestManager.Instance.GetCurrentQuestsForSector(sector).FindIndex(mission => mission.IsComplete);

    private bool StepOnTheMap()
    {
        m_Book.Pastime = Pastime.Map;
        Sector shown = Map.CurrentSector;
        if (Map.CurrentView != View.Galaxy && shown.PersistentData.SectorUnlocked && MetMissionOf(shown) is >= 0 and int slot)
        {
            CollectMission(slot);
        }
        else if (Missions.IsOpen)
        {
            Player.Click("Quest List/Close");
        }
        else if (LevelToPlay is not { } level)
        {
            Player.Press(Key.Escape);
        }
        else if (level.Sector.Prev is { } before && MetMissionOf(before) >= 0 && shown == level.Sector && Player.CanClick("Quest Corner/Quests"))
        {
            m_Book.Write("goes back for a prize");
            Player.Click("Quest Corner/Quests");
        }
        else if (shown != level.Sector || Map.CurrentView != View.Sector)
        {
            Player.StepTowards(level.Sector);
        }
        else
        {
            Choose(level);
        }

        return true;
    }

    private void CollectMission(int slot)
    {
        m_Book.Pastime = Pastime.Errands;
        if (!Missions.IsOpen)
        {
            Player.Click("Quest Corner/Quests");
        }

        // The ID is looked up before the click, while the slot still holds the mission that is
        // met.
        Note("collects a mission", QuestManager.Instance.GetCurrentQuestsForSector(Map.CurrentSector)[slot].ID);
        Player.Click($"Slot {slot}/Collect");
        AnswerUntil(() => Top is NavigationHUD && !Missions.IsCollecting);
    }

    /// <summary>
    /// Does one thing per call and relies on being called again: select the level, click through
    /// the skills until the right one is on, upgrade it, set off. The skill is settled before the
    /// upgrade, so that the coins go to the one he will use.
    /// </summary>
    private void Choose(LevelField level)
    {
        LevelInstance token = Map.GetCurrentPlanetInstance(level.Sector.Planet.Index)!.GetSector(level.Sector.Index)!.GetLevel(level.Index)!;
        if (!Player.CanClick("Play Level"))
        {
            Player.Click(token);
            Player.WaitUntil(() => Player.CanClick("Play Level"));
        }
        else if (GameProgress.Instance.LastSkillActivated != SkillFor(level.Sector))
        {
            m_Book.Write("changes his skill");
            Player.Click("Next Skill");
        }
        else if (Hero.UpgradeCost > 0 && CanSpare(Hero.UpgradeCost) && Player.CanClick("Upgrade Skill"))
        {
            Note("upgrades a skill");
            Player.Click("Upgrade Skill");
            Player.Click("Buy Upgrade");
        }
        else
        {
            m_Book.Write("sets off");
            Player.Click("Play Level");
            // Screens that come up before the level starts are answered here.
            AnswerUntil(() => IsInALevel);
        }
    }
}
