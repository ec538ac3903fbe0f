/*
 * Checks that the story catches up once a cheat has completed all first missions: a level is
 * started and finished by cheat, the beats are followed aboard, and another level must still
 * start.
 */
namespace Tests;

public sealed class CheatStoryTests : StoryTest
{
    [Fact]
    public void AfterAllFirstMissionsTheStoryCatchesUpAtTheNextVisit()
    {
        DeveloperTools.SwitchOn();
        BootInto(1);
        Arbiscope.CallFunction("Complete All First Missions");
        Player.Wait(10f);

        StartALevel();
        Arbiscope.CallFunction("Finish Level");
        Player.LeaveSummary();
        Player.WaitUntil(() => Hub != null && Hub.IsShown);
        Follow(LastBeat);

        Assert.All(LevelManager.Instance[0], planet => Assert.True(planet.PersistentData.PlanetUnlocked));
        Assert.True(Room("LastDoor").Unlocked);
        StartALevel();
    }

    private void StartALevel()
    {
        // The map may be open or closed here; its closing has to be over before the cockpit is
        // focused.
        if (Map.IsOpen)
        {
            Map.DirectBackToShip();
            Player.WaitUntil(() => !Map.IsOpen);
        }

        Map.SetPlanetAndSector(0, 0);
        Room("Cockpit").FocusOnRoom(0.1f, 0f, true, true, ShipHubController.RoomOffsets.Centre, null);
        Player.GoDown();
        Player.WaitUntil(() => Game.state == GameController.State.LevelGameplay);
    }
}
