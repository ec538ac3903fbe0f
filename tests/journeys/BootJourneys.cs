/*
 * Follows the game from launch to the ship, and on the first journey down to a level and back. The
 * others picture starts that stop early: a broken scene, a version that is too old and a loading
 * popup.
 */
namespace Tests;

public sealed class BootJourneys : BootTest
{
    [Journey]
    public void ToALevelAndBack()
    {
        Player.Launch();
        Player.Wait(1.2f);
        Picture("loading");
        RunUntilAboard();
        Picture("aboard");

        // From here on clicks are doubled; the check at the end shows that this skipped no level,
        // because the second descent leads to the second level.
        Player.DoubleClicksAfter = 0.1f;
        Player.GoDown();
        RunUntil(GameController.State.LevelGameplay);
        Hero.LevelSummary();
        Player.LeaveSummary();
        Player.WaitUntil(() => UIManager.Instance.TopPanel is WipeTransition);
        Player.Wait(0.2f);
        Picture("wipe");
        Player.WaitFor<ShipHUD>();
        Picture("back aboard");

        Player.GoDown();
        RunUntil(GameController.State.LevelGameplay);
        Assert.Same(LevelManager.Instance.Levels.ElementAt(1), Game.CurrentLevelField);
    }

    [Journey]
    public void Failed()
    {
        // Broken before the launch, so the boot itself runs into the missing scene.
        BreakScene(SceneNames.Ship);
        Player.Launch();
        Player.Hover("Restart");
        Picture("restart");
        ExpectError("There is no scene");
        ExpectError("RESET THE GAME");
    }

    [Journey]
    [InlineData("https://example.org/zimbler")]
    [InlineData("")]
    public void TooOld(string link)
    {
        DemandVersion("999.0.0", link);
        Player.Launch();
        Player.Wait(1.5f);
        Picture("update");
        // Without a link there is nowhere to go, so the button must not be clickable.
        Assert.Equal(link != "", Player.CanClick("Update"));
    }

    [Journey]
    public void Waiting()
    {
        BootToShip();
        Player.Open<LoadingPopup>();
        Player.Press(Key.Escape);
        Picture("loading popup");
        // The popup must survive Escape and still cover the buttons beneath it.
        Assert.False(Player.CanClick("Settings"));
    }
}
