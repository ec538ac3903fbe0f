/*
 * Takes a scene file away, triggers a load that needs it, and checks that a ConnectionPopup comes
 * up from which play goes on whichever button is pressed. Hide removes the file and hands back its
 * text, RunUntilAsked waits for the popup, and RunUntilInPlay proves that the level runs with
 * nothing left over the screen. The text has to be put back before a button is pressed, because
 * the answer sets off the next load. A second way to the popup, a restart without a network, needs
 * no missing file.
 */
using State = Zimbler.Lifecycle.GameController.State;

namespace Tests;

/// <summary>Whatever fails to load, the player is asked, and each answer leads back into play.</summary>
public sealed class BrokenLoadTests : GameTest
{
    public enum Occasion
    {
        Boot,
        Descent,
        Resume,
        Restart,
    }

    public static TheoryData<Occasion, bool> Answers => new()
    {
        { Occasion.Boot, true }, { Occasion.Boot, false },
        { Occasion.Descent, true }, { Occasion.Descent, false },
        { Occasion.Resume, true }, { Occasion.Resume, false },
        { Occasion.Restart, true }, { Occasion.Restart, false },
    };

    /// <summary>
    /// Boot is the occasion without a branch below: the run stops at the main menu, the level is
    /// hidden there, and the boot's own way into the level then fails. The other three start from a
    /// running level and trigger the load themselves.
    /// </summary>
    [Theory]
    [MemberData(nameof(Answers))]
    public void ALevelThatCannotBeLoadedCanBeTriedAgainOrLeftForTheShip(Occasion occasion, bool tryAgain)
    {
        Boot();
        RunUntil(occasion == Occasion.Boot ? State.MainMenu : State.LevelGameplay);
        string file = LevelManager.Instance.Levels.First().Path!;
        string level = Hide(file);
        if (occasion == Occasion.Descent)
        {
            Hero.ReplayFadeCallback();
        }
        else if (occasion == Occasion.Resume)
        {
            Hero.RunEnd();
            Game.ResumeGame();
        }
        else if (occasion == Occasion.Restart)
        {
            Game.ResetGame();
        }

        ConnectionPopup popup = RunUntilAsked();
        AddFile(file, level);
        // Forgets the states seen so far, so that ExitGame can be found below only if the answer
        // led through it: No does, Yes does not.
        States.Clear();
        (tryAgain ? popup.ButtonEvent_YesButton : (Action)popup.ButtonEvent_NoButton)();

        RunUntilInPlay();
        Assert.Equal(!tryAgain, States.Contains(State.ExitGame));
    }

    /// <summary>
    /// RunUntilAsked does not fit here, since it expects a "There is no scene" error and no file is
    /// missing. Reachability and the bundle manager are switched off together after the pause popup
    /// is open, and back on before the answer.
    /// </summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void ARestartFromThePauseThatHangsWithoutANetworkIsAskedAboutToo(bool tryAgain)
    {
        var device = (MemoryDevice)World.Doors.Device;
        StartLevel();
        PausePopup.Open();
        Step(2);
        (device.Reachability, AssetBundleManager.Instance.Enabled) = (Reachability.None, false);
        Assert.IsType<PausePopup>(UIManager.Instance.TopPanel).OnClickReset();
        RunUntil(() => UIManager.Instance.TopPanel is ConnectionPopup);

        (device.Reachability, AssetBundleManager.Instance.Enabled) = (Reachability.LocalNetwork, true);
        var popup = (ConnectionPopup)UIManager.Instance.TopPanel!;
        (tryAgain ? popup.ButtonEvent_YesButton : (Action)popup.ButtonEvent_NoButton)();

        RunUntilInPlay();
    }

    [Fact]
    public void TheRestartAfterAShipThatCannotBeLoadedBootsAFreshGame()
    {
        StartLevel();
        GameController old = Game;
        string ship = Hide("scenes/Game_Ship.scene");
        Hero.LevelSummary();
        Player.LeaveSummary();
        ConnectionPopup popup = RunUntilAsked();
        ExpectError("The ship could not be loaded");
        AddFile("scenes/Game_Ship.scene", ship);

        popup.ButtonEvent_YesButton();

        // The local still holds its reference, so it equals null only once the old controller has
        // been destroyed. Waiting for both halves keeps RunUntilInPlay from judging the game that
        // is going away.
        RunUntil(() => old == null && Game != null);
        RunUntilInPlay();
        // A second boot in the same process must not leave two persistent roots of one name.
        Assert.Distinct(Scenes.PersistentRoots.Select(root => root.Name));
    }

    /// <summary>
    /// Returns the text so that the caller can restore it with AddFile; a null text is what takes
    /// the file away.
    /// </summary>
    private string Hide(string file)
    {
        string text = Files.Read(file)!;
        AddFile(file, null);
        return text;
    }

    private ConnectionPopup RunUntilAsked()
    {
        RunUntil(() => UIManager.Instance.TopPanel is ConnectionPopup);
        ExpectError("There is no scene");

        // The question has to stay, however long the player thinks about it.
        Run(10f, dt: 0.1f);
        AssertNothingCoversTheScreen();
        return Assert.IsType<ConnectionPopup>(UIManager.Instance.TopPanel);
    }

    /// <summary>
    /// The extra second after the first running frame catches a popup, fade or loading camera that
    /// turns up late or never leaves. A stack size of 1 means that the HUD is the one panel open.
    /// </summary>
    private void RunUntilInPlay()
    {
        RunUntil(() => Game.state == State.LevelGameplay && Track.LevelLoaded && Hero.PlayerState == PlayerController.eState.Running);
        Run(1f);
        AssertNothingCoversTheScreen();
        Assert.True(CameraController.Instance.MainCamera.Enabled);
        Assert.Same(Game.LevelHUD, UIManager.Instance.TopPanel);
        Assert.Equal((1, PlayerController.eState.Running), (UIManager.Instance.StackSize, Hero.PlayerState));
        Assert.False(Hero.StopPlayerInput);
    }

    private static void AssertNothingCoversTheScreen()
    {
        Assert.Null(SceneObject.Find("[Loading Camera]"));
        Assert.Null(SceneObject.FindFirst<InitialLoadingScreen>());
        Assert.False(UIManager.Instance.Transform.Root.FindInChildren("Fade")!.SceneObject.ActiveSelf);
    }
}
