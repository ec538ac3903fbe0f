/*
 * Proves buttons, switches, gates and finishing volumes. The main course must leave every trigger
 * fired, while the other tests write small courses of their own for cases that would spoil it: a
 * shut gate, a switch left alone, and courses that end without a finish row.
 */
namespace Tests;

public sealed class ProvingTriggersTests() : ProvingTest("triggers")
{
    [Journey(EnglishOnly = true)]
    public void Along() => PicturesAt(
        (2.1f, "a button"), (3.25f, "pressed"), (7.3f, "a gate"), (8.3f, "it opens"), (12.2f, "a switch"), (15.6f, "open for a while"), (17.6f, "another camera"));

    [Fact]
    public void AShutGateStopsHim()
    {
        AddFile("levels/shut.course", "* run\nStartLine\nWide gate\nFinish");
        StartLevel("shut");

        // Nothing on this course opens the gate, so he dies against it and not by a fall.
        RunUntil(() => !Hero.GameRunning);

        Assert.Equal(ePlayerDeaths.Generic, Hero.DeathType);
    }

    [Fact]
    public void ASwitchThatHeLetsBeTakesItsLineOfLightWithIt()
    {
        // The switch in row 3 waits for a shot and opens the gate in row 5. He never shoots, so
        // the line is lit while the switch is ahead and goes out once he has passed row 3.
        AddFile("levels/let-be.course", "* run\nStartLine\nWide\nWide\nWide | switch@5 shot opens:#late\nWide\nWide | gate@12#late\nWide\nFinish");
        StartLevel("let-be");
        Line line = Scenes.Find("let-be")!.Roots.SelectMany(root => root.GetInterfacesInChildren<Line>(true)).First();

        RunUntil(() => Hero.CurrentPlayerPosition.Z > 2 * RowData.Depth);
        Assert.True(line.Enabled);
        RunUntil(() => Hero.CurrentPlayerPosition.Z > 3 * RowData.Depth);

        Assert.False(line.Enabled);
    }

    [Theory]
    [InlineData("* ride\n-\n-\nvolume finishes\n-")]
    [InlineData("* arena:12 Boss@0,0,-12 volume finishes:1")]
    public void ATriggerEndsARideAndAnArena(string course)
    {
        AddFile("levels/short.course", course);
        StartLevel("short");

        // Neither course has a finish row, so only the volume can bring the outro.
        RunUntil(GameController.State.Outro);

        Assert.Equal(PlayerController.eState.Finish, Hero.PlayerState);
    }

    /// <summary>
    /// The path is given as the message, so a failure names the trigger that stayed silent.
    /// </summary>
    protected override void AssertProved() => Assert.All(
        Scenes.Find(Course)!.Roots.SelectMany(root => root.GetInterfacesInChildren<TriggerEvent>(true)),
        trigger => Assert.True(trigger.HasFired, trigger.SceneObject.Path));
}
