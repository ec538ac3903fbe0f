using static Zimbler.Player.PlayerController;

namespace Tests;

/// <summary>A player far enough into the game for deaths to count, who goes down from the ship and comes back to it.</summary>
public abstract class RunTest : GameTest
{
    protected static UIPanel? Top => UIManager.Instance.TopPanel;

    protected static LivesManager Lives => LivesManager.Instance;

    protected static float MusicGain => Content.Load<AudioMixerGroup>("sound/mixer/music")!.Gain;

    protected static bool IsAboard => Game.state == GameController.State.MainMenu && !UI.Instance.IsLoadingMainMenu && !UIManager.Instance.IsFading;

    protected float UsualMusicGain { get; private set; }

    protected static LevelField Level(int index) => new LevelDefinition(0, 0, 0, index).FindLevel(LevelManager.Instance)!;

    protected void Board(bool deathsCount = true)
    {
        Player.FramesPerSecond = 30f;
        Player.Boot();
        GameProgress.Instance.HasPlayedFirstLevel = true;
        Level(0).PersistentData.LevelPlayed = true;
        Level(3).PersistentData.LevelPlayed = deathsCount;
        UsualMusicGain = MusicGain;
    }

    protected static void GoDown(LevelField? level = null)
    {
        Track.SetLevelScene(level ?? Level(0));
        UI.Instance.PlayGame(day: true);
    }

    /// <summary>None comes back while the test runs.</summary>
    protected void HoldLives(int count) =>
        (Lives.NumberOfLives, Lives.MinutesForLife, Lives.TimeForNextLife) = (count, 60, Clock.UtcNow.AddHours(1).Ticks);

    protected void StartRun(LevelField? level = null)
    {
        GoDown(level);
        AssertComesToRun();
    }

    protected PausePopup Pause()
    {
        Player.Press(Key.Escape);
        return Player.WaitFor<PausePopup>();
    }

    protected ContinuePopup Fall()
    {
        Player.Die();
        return Player.WaitFor<ContinuePopup>();
    }

    protected void AssertComesToRun()
    {
        Player.WaitUntil(() => Game.state == GameController.State.LevelGameplay && Hero.GameRunning && !UIManager.Instance.IsFading && Top is not RunPopup);
        Assert.NotNull(Game.LevelHUD);
        AssertNothingLingers();
    }

    protected void AssertComesHome()
    {
        Player.WaitUntil(() => IsAboard);
        Assert.Equal(eState.Stopped, Hero.PlayerState);
        Assert.Empty(BoostManager.Instance.ActiveBoosts);
        AssertNothingLingers();
    }

    private void AssertNothingLingers()
    {
        Assert.Equal((1f, UsualMusicGain), (Time.Scale, MusicGain));
        Assert.False(PausePopup.IsDisplayed || ContinuePopup.IsDisplayed);
        Assert.True(SceneObject.Find("[Loading Camera]") == null, "A blank screen covers the game.");
    }
}
