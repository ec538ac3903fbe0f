/*
 * Follows the hero out of a level, by the finish, by an end trigger or by quitting, and checks
 * that he reaches the beam and that a new run can begin. The tests that go the whole way end in
 * RunUntilTheNextRun, which waits for StartLevel and checks what the exit left behind.
 */
using static Zimbler.Player.PlayerController;

namespace Tests;

public sealed class LeavingTests : HeroTest
{
    [Fact]
    public void FromTheFinishTheHeroWalksIntoTheBeam()
    {
        Play(new Row("Finish", 2f, 1f));
        RunUntil(eAction.LevelComplete);
        Assert.Equal((eState.Finish, GameController.State.Outro), (Hero.PlayerState, Game.state));

        Run(1.6f);

        // The beam stands at z 25, 7 units beyond the finish row at z 18, and he keeps the height
        // 1 of that row.
        Near.Equal(new Vector3(0f, 1f, 25f), Feet);
        RunUntilTheNextRun();
    }

    [Fact]
    public void AnEndOfLevelTriggerFindsItsWayBackToo()
    {
        Play(Straight(2));
        // Stands across the middle of the first hop, so the run ends in the air and without a
        // finish row.
        Block(new Vector3(0f, 0f, 9f), new Vector3(9f, 20f, 1f), HeroLayers.Triggers, "Trigger_EndLevel");

        RunUntil(() => Hero.PlayerState == eState.Finish);
        RunUntil(() => Hero.PlayerState == eState.LevelComplete);

        RunUntilTheNextRun();
    }

    [Fact]
    public void QuittingFromAPauseLetsTimeRunAndStandsTheHeroInTheBeam()
    {
        Play(Straight(3));
        RunUntil(eAction.Land);
        Time.Scale = 0f;

        Hero.GoToMenu();

        // Checked without a frame in between: with time at scale 0, GoToMenu has to restore the
        // scale and place the hero itself.
        Assert.Equal((1f, eState.Stopped, new Vector3(0f, 0f, 25f)), (Time.Scale, Hero.PlayerState, Feet));
    }

    [Fact]
    public void WhoQuitsInTheFirstHopIsNotSteeredInTheBeam()
    {
        Play(Straight(3));
        Run(0.1f);

        Hero.GoToMenu();
        // A run begins with input stopped and releases it later; a release still pending from the
        // first hop would show up within this second.
        Run(1f);

        Assert.True(Hero.StopPlayerInput);
    }

    private void RunUntilTheNextRun()
    {
        RunUntil(eAction.StartLevel, dt: 0.05f);
        // Exactly one exit may be announced on the way, so a level that is left twice fails here.
        Assert.Single(Actions, eAction.LevelExit);
        Assert.Equal(Vector3.Zero, Feet);
    }
}
