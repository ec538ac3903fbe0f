namespace Tests;

public sealed class StartLevelPopupTests : RunTest
{
    private readonly List<string> m_Answers = [];

    [Fact]
    public void PlayNeedsALifeAndThenStartsOnceWhateverIsPressedMeanwhile()
    {
        Board();
        HoldLives(0);
        Open();
        Player.Click("Body/Play");
        Player.WaitFor<LivesPopup>();
        Player.Press(Key.Escape);
        Player.WaitFor<StartLevelPopup>();

        (Lives.NumberOfLives, Time.Scale, Player.DoubleClicksAfter) = (1, 0f, 0.1f);
        Player.Click("Body/Play");
        Player.Press(Key.Escape);
        Assert.Empty(m_Answers);
        Player.Wait(1f);
        Assert.Equal(["play"], m_Answers);
    }

    [Fact]
    public void BackingOutSwitchesTheBoostsOffButNotBeforeTheFirstLevelOrWhileOnlyBoostsCount()
    {
        Board();
        BoostManager.Instance.AddAndActivateBoost<Shield>();
        StartLevelPopup popup = Open();
        Level(0).PersistentData.LevelPlayed = false;
        Player.Press(Key.Escape);
        Level(0).PersistentData.LevelPlayed = true;
        popup.ToggleBoostsOnly(true);
        Player.Press(Key.Escape);
        Assert.True(popup.OnStack);

        popup.ToggleBoostsOnly(false);
        Player.Press(Key.Escape);
        Assert.Equal(["hide"], m_Answers);
        Assert.Empty(BoostManager.Instance.ActiveBoosts);
    }

    [Fact]
    public void TheNightAsksForNoLife()
    {
        Board();
        HoldLives(0);
        Open().ButtonEvent_PlayNight();
        Player.Press(Key.Escape);
        AssertComesToRun();
        Assert.Equal((false, Level(1)), (Track.Day, Track.CurrentLevelField));
        Assert.Empty(m_Answers);
    }

    private StartLevelPopup Open() =>
        Player.Open<StartLevelPopup>(popup => popup.Initialize(Level(1), () => m_Answers.Add("play"), () => m_Answers.Add("hide")));
}
