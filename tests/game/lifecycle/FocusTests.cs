/*
 * Drives the whole game through losing and regaining the window focus, being paused by the system
 * and having its window closed, from the boot to a run in progress. World supplies these outside
 * events, while Player plays, clicks and waits. What follows is read from the pause popup, the
 * time played, the session events in OnlineTest.Events and the scheduled reminders. The steps of a
 * test build on one another, since a life spent or a popup left open carries over into the next
 * assertion.
 */
namespace Tests;

public sealed class FocusTests : RunTest
{
    /// <summary>
    /// Delays in minutes in the order of scheduling, rounded to a tenth so that the small time
    /// between setting a clock and scheduling does not matter.
    /// </summary>
    private static double[] ReminderMinutes =>
        [.. ((RecordedNotifications)LocalNotification.Service).Scheduled.Select(reminder => Math.Round(reminder.Delay.TotalMinutes, 1))];

    [Fact]
    public void LosingTheFocusPausesTheRunAndCountsOnlyTheTimePlayed()
    {
        Board();
        StartRun();
        World.SetFocus(false);
        int first = Settings.Instance.TimePlayedInSeconds;
        Assert.Equal(Time.Now, first, 0.5f);
        Player.WaitFor<PausePopup>();
        // These three seconds of pause must not be counted. The session below is 2 seconds long,
        // and the total ends at first + 5, from 2 and then 3 seconds of play.
        Player.Wait(3f);
        World.SetFocus(true);
        Player.Click("Continue");
        Player.Play(2f);
        World.SetFocus(false);

        Assert.Equal(
            [
                "SessionStart [FirstLaunch, false][Boot, false]",
                $"SessionEnd [GameState, LevelGameplay][RunsTotal, 1][LevelCompletesTotal, 1][CurrencyA, {Wallet.CurrencyCoins}][CurrencyB, 0]"
                    + $"[CurrencyPremium, {Wallet.CurrencyGems}][LivesRemaining, 5][SessionLengthRaw, 2]",
            ],
            OnlineTest.Events.Where(line => line.StartsWith("Session", StringComparison.Ordinal)).TakeLast(2));

        Player.Click("Continue");
        Player.Play(3f);
        Player.Quit();
        Player.Boot();
        Assert.Equal(first + 5, Settings.Instance.TimePlayedInSeconds.Value);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ClosingTheWindowEndsTheSessionOnce(bool withoutFocus)
    {
        Board();
        // Losing the focus already ends the session, so the quit that follows must not send a
        // second SessionEnd.
        World.SetFocus(!withoutFocus);
        Player.Wait(3f);
        World.Quit();

        Assert.Single(OnlineTest.Events, line => line.StartsWith("SessionEnd", StringComparison.Ordinal));
        Assert.Contains(7 * 24 * 60, ReminderMinutes);
    }

    [Fact]
    public void NoRunSetsOffWhileThePlayerIsAway()
    {
        Board();
        GoDown();
        LeaveAndComeBack(canGiveUp: false);

        Fall();
        Player.Click("Continue");
        LeaveAndComeBack();

        Pause();
        Player.Click("Restart");
        LeaveAndComeBack();
        // Five lives less one for the fall and one for the restart out of the pause. Leaving
        // during the first intro cost nothing.
        Assert.Equal(3, Lives.NumberOfLives);

        // Whoever is back in time is not asked.
        Fall();
        Player.Click("Continue");
        World.SetFocus(false);
        World.SetFocus(true);
        AssertComesToRun();

        void LeaveAndComeBack(bool canGiveUp = true)
        {
            World.SetFocus(false);
            Player.Wait(10f);
            Assert.IsType<PausePopup>(Top);
            Assert.Equal((0f, 0, false), (Time.Scale, Track.RowCurrentIndex, UIManager.Instance.IsFading));
            World.SetFocus(true);
            // The first intro after boarding cannot be given up, so both buttons must be blocked
            // there.
            Assert.Equal((canGiveUp, canGiveUp), (Player.CanClick("Home"), Player.CanClick("Restart")));
            Player.Click("Continue");
            AssertComesToRun();
            Player.PlayToRow(2);
        }
    }

    [Fact]
    public void TheFirstRunWaitsForAPlayerWhoLeftDuringTheBoot()
    {
        BeginWithTheFirstRun();
        Player.Launch();
        World.SetFocus(false);
        Player.WaitFor<PausePopup>();
        Assert.Equal(0, Track.RowCurrentIndex);
    }

    [Fact]
    public void RemindersWaitOnlyWhileThePlayerIsAway()
    {
        Board();
        (Lives.NumberOfLives, Lives.TimeForNextLife, Game.UnlockedPlanet) = (2, Clock.UtcNow.AddMinutes(0.5).Ticks, true);
        World.SetFocus(false);
        // With 2 of 5 lives the third is due in 0.5 minutes and the fifth two full intervals
        // later, which is the first delay listed.
        Assert.Equal([0.5 + 2 * Lives.MinutesForLife, 0.5, 3 * 24 * 60, 7 * 24 * 60], ReminderMinutes);

        World.SetFocus(true);
        Assert.Empty(ReminderMinutes);

        // A new number of lives that arrives now counts from the next start on, for the reminder as for the rest of the game.
        (GameConfigurationData.Instance!.ABLifesTestOn, GameConfigurationData.Instance.NumberLifes) = (true, 9);
        // The game still takes 5 lives as full although the configuration now says 9, so no
        // reminder about lives may be scheduled.
        Lives.NumberOfLives = 5;
        World.SetFocus(false);
        Assert.Equal([3 * 24 * 60, 7 * 24 * 60], ReminderMinutes);
    }

    [Fact]
    public void TheFocusMayGoInAnyFrameOfTheBootAndEveryMinimisingIsTold()
    {
        Player.Launch();
        // Takes and returns the focus once per frame of 0.1 seconds until the game exists and the
        // loading screen has gone.
        while (Game == null || InitialLoadingScreen.Instance != null)
        {
            World.SetFocus(false);
            World.SetFocus(true);
            Step(1, 0.1f);
        }

        List<bool> told = [];
        Game.PauseCallback += told.Add;
        // The second true repeats the state and is dropped, so five calls give four callbacks.
        Array.ForEach([true, true, false, true, false], World.SetPaused);
        Assert.Equal([true, false, true, false], told);
        Assert.Equal(5, Lives.NumberOfLives);
    }
}
