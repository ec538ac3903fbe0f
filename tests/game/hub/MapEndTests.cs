/*
 * Checks that picking a level whose metadata excludes it brings up an announcement, and that
 * Escape then leaves the game in the main menu.
 */
namespace Tests;

public sealed class MapEndTests : MapTest
{
    [Fact]
    public void ALevelThatIsNotShippedIsAnnouncedAndTheMapStaysFree()
    {
        BootWithPlayed(4);
        // Reflection is needed because the field is private; it is set before the map opens.
        typeof(LevelMeta).GetField("m_IncludeMethod", System.Reflection.BindingFlags.NonPublic | System.Reflection.BindingFlags.Instance)!
            .SetValue(Galaxy[0][0][1][0].Meta, LevelIncludeMethod.None);
        OpenMap(PlanetMenuController.View.Sector, sector: 1);
        Click(Site.GetLevel(0)!);
        Player.Click(Site.GetLevel(0)!);
        Player.WaitFor<ComingSoonPopup>();
        Player.Press(Key.Escape);
        Settle();
        Assert.Equal(GameController.State.MainMenu, Game.state);
    }
}
