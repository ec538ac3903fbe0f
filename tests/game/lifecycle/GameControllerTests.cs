/*
 * Checks the state machine of the game controller: which events a change raises, when an exit may
 * complete, when gameplay may begin, and what a finish or a reset leaves behind. The tests call
 * the controller and then advance frames with Step, Run or RunUntil, because exits, fades and
 * loading are completed in later frames. The States list records the states entered and is cleared
 * before a sequence is compared.
 */
using State = Zimbler.Lifecycle.GameController.State;

namespace Tests;

public sealed class GameControllerTests : GameTest
{
    [Fact]
    public void AStateChangeRaisesItsFourEventsInOrderAndOnlyWhenItIsAChange()
    {
        StartLevel();
        List<string> heard = [];
        Game.OnWillExitState += (from, to) => heard.Add($"will exit {from} {to} in {Game.state}");
        Game.OnDidExitState += (_, _) => heard.Add($"did exit in {Game.state}");
        Game.OnWillBeginState += (_, _) => heard.Add($"will begin in {Game.state}");
        Game.OnDidBeginState += (from, _) => heard.Add($"did begin after {from} in {Game.state}");

        // The controller is in this state already, so this call must raise nothing and heard ends
        // up with only the four lines of Prompt.
        Game.SetState(State.LevelGameplay);
        Game.Prompt();

        Assert.Equal(
            ["will exit LevelGameplay Prompt in LevelGameplay", "did exit in LevelGameplay", "will begin in LevelGameplay", "did begin after LevelGameplay in Prompt"],
            heard);
    }

    [Fact]
    public void TheExitWaitsForItsDelegatesAndForRunningTime()
    {
        StartLevel();
        Action? ready = null;
        Game.RegisterGameExitDelegate(onReady => ready = onReady);
        State? completedIn = null;

        Game.BeginExitGame(() => completedIn = Game.state);
        // The exit is held twice, first by the delegate that has not called onReady and then by
        // the time scale of zero. Once both are lifted one more step completes it, by then in
        // MainMenu.
        Step(5);
        Time.Scale = 0f;
        ready!();
        Step(5);
        Assert.Equal(State.ExitGame, Game.state);

        Time.Scale = 1f;
        Step();
        Assert.Equal(State.MainMenu, completedIn);
    }

    [Fact]
    public void AnExitBegunByTheCompletionOfAnotherKeepsItsOwnAction()
    {
        StartLevel();
        int completions = 0;

        // The inner exit begins inside the callback of the outer one. If the controller cleared
        // its stored action after calling it, the inner action would be lost and completions would
        // stay at 0.
        Game.BeginExitGame(() => Game.BeginExitGame(() => completions++));
        Step(5);

        Assert.Equal(1, completions);
    }

    [Fact]
    public void TheScreenMaySleepAMinuteAfterPlayHasEndedWhateverFollows()
    {
        StartLevel();
        Game.Prompt();
        // 40 and 19 seconds make 59, just short of the minute, and the 2 that follow make 61. The
        // change to MainMenu in between must not start the count again.
        Run(40f, dt: 1f);
        Game.MainMenu(forceReapply: false);
        Run(19f, dt: 1f);
        Assert.Equal(SleepTimeout.Never, Application.SleepTimeout);

        Run(2f, dt: 1f);
        Assert.Equal(SleepTimeout.System, Application.SleepTimeout);
    }

    [Fact]
    public void TheResultsAreOnDiskFromTheMomentOfTheFinish()
    {
        StartLevel();
        Hero.ScoreManager.SetScore(1234);
        Hero.LevelSummary();
        Step(2);

        // The record is read only after a restart, so it has to come from what was saved at the
        // finish.
        Restart();
        StartLevel();

        LevelField.LevelUserData record = Game.CurrentLevelField!.PersistentData;
        Assert.Equal((true, true, 1234, 1), (record.LevelPlayed, record.LevelComplete, record.HighScore, record.NumberOfTimesCompleted));
        Assert.True(GameProgress.Instance.HasPlayedFirstLevel);
        Assert.Equal(1234, Hero.ScoreManager.LevelHighScore);
    }

    [Fact]
    public void AResetPlaysTheLevelAgainFromItsIntro()
    {
        StartLevel();
        Run(1f);
        Hero.ScoreManager.SetScore(500);
        States.Clear();

        Game.ResetGame();
        RunUntil(() => States.Count == 2);

        Assert.Equal([State.Intro, State.LevelGameplay], States);
        Assert.Equal((true, false, 0), (Track.LevelLoaded, Game.HasRestatedLevel, Hero.ScoreManager.LevelScore));
        // A position near 0 shows that the hero stands at the start again, and not where the
        // second of play had taken him.
        Assert.InRange(Hero.CurrentPlayerPosition.Z, 0f, 1f);
    }

    [Fact]
    public void GameplayDoesNotBeginWhileTheLevelIsStillLoading()
    {
        Boot();
        RunUntil(State.Intro);
        // Without a loaded track the intro must hold even for five seconds after the start was
        // asked for. Gameplay follows once the track is back.
        Track.EndGeneratedTrack();

        Game.StartEndless();
        Run(5f);
        Assert.Equal(State.Intro, Game.state);

        Track.StartGeneratedTrack(true, null);
        RunUntil(State.LevelGameplay, 1f);
    }

    [Fact]
    public void TheRoadWithTheDescentReachesGameplayToo()
    {
        StartLevel();
        States.Clear();
        Hero.ReplayFadeCallback();

        RunUntil(State.LevelGameplay);

        Assert.Equal([State.Calibration, State.Intro, State.LevelGameplay], States);
    }

    [Fact]
    public void AShipThatCannotBeLoadedEndsInAnOfferToRestart()
    {
        StartLevel();
        // Takes the scene of the ship away, so that leaving the summary cannot load it.
        AddFile("scenes/Game_Ship.scene", null);

        Hero.LevelSummary();
        Player.LeaveSummary();
        RunUntil(() => UIManager.Instance.TopPanel is ConnectionPopup);

        ExpectError("Game_Ship");
        ExpectError("The ship could not be loaded");
        Assert.Null(SceneObject.Find("[Loading Camera]"));
    }
}
