/*
 * Plays real levels and checks what the online services did meanwhile, mostly by filtering the
 * recorded events by how they begin. The tests cover start-up with working and broken backends, a
 * restart, a lost connection, and the triggers that report progress, shots and clicks. Most start
 * a level first and then move the hero, send a trigger message or tap.
 */
namespace Tests;

/// <summary>The online services inside the whole game.</summary>
public sealed class OnlineInGameTests : GameTest
{
    /// <summary>
    /// Evaluated when it is enumerated, so it shows the events logged up to that moment.
    /// </summary>
    private static IEnumerable<string> Sent(string name) => OnlineTest.Events.Where(entry => entry.StartsWith(name));

    [Fact]
    public void The_game_signs_in_trusts_its_clock_and_does_so_again_after_a_restart()
    {
        StartLevel();
        Assert.True(Backend.Client.Authenticated && ServerTimeCheck.LocalTimeIsCorrect && QzAdManager.Instance.AdReady);
        GameSparksController first = GameSparksController.Instance;

        RestartInitialLoadingService.Restart();
        // The old level may still be in play just after the call, so the wait first needs the old
        // controller to be destroyed, which is when it compares equal to null.
        RunUntil(() => first == null && Game != null && Game.state == GameController.State.LevelGameplay);

        Assert.NotNull(GameSparksController.Instance.GameSparksManager!.authenticationData);
        // Two of each: one from the first start and one from the restart.
        Assert.Equal([2, 2, 2], new[] { "ConnectionOnBoot", "SessionStart", "RunStart" }.Select(name => Sent(name).Count()));
    }

    [Theory]
    [InlineData("unavailable")]
    [InlineData("silent")]
    public void The_game_starts_without_a_working_backend(string mood)
    {
        Backend.Client = new LocalBackend { Available = mood != "unavailable", Silent = true };
        Zimbler.ZimblerGame.Start(FirstLevelScene);
        // The generous limit leaves room for requests to a silent backend to time out before the
        // level begins.
        RunUntil(() => Game != null && Game.state == GameController.State.LevelGameplay, seconds: 90f, dt: 0.1f);

        Assert.False(ServerTimeCheck.LocalTimeIsCorrect);
        if (mood == "silent")
        {
            // Only the silent backend takes the sign-in and lets it fail; with the unavailable one
            // no such error is expected.
            ExpectError("Authentication Error");
        }
    }

    [Fact]
    public void A_lost_connection_is_reported_once_with_the_state_and_the_kind_at_boot()
    {
        StartLevel();
        foreach (Reachability reachability in new[] { Reachability.Carrier, Reachability.None })
        {
            ((MemoryDevice)World.Doors.Device).Reachability = reachability;
            Step(3);
        }

        // Changing from Wifi to Carrier reports nothing, and the loss that follows still names
        // Wifi, the kind at boot, not the last one.
        Assert.Equal(["ConnectionLost [Local, LevelGameplay][Type, Wifi]"], Sent("ConnectionLost"));
    }

    [Theory]
    [InlineData(false, 1)]
    [InlineData(true, 0)]
    public void The_hero_sets_off_a_funnel_step_only_in_a_level_that_was_never_finished(bool played, int events)
    {
        StartLevel();
        Track.CurrentLevelField!.PersistentData.LevelPlayed = played;
        Transform step = SceneObject.FindFirst<MetricLevelTrigger>()!.Transform;
        RunUntil(() => Hero.TransformRoot.Position.Z > step.Position.Z + 5f);
        // The hero has already passed the step by himself, so this is a second entry and must not
        // add a second event.
        step.SceneObject.SendMessage(Physics.TriggerEntered);

        Assert.Equal(Enumerable.Repeat("v2 Soft Launch [Step_, Level 1: Steering]", events), Sent("v2 Soft Launch [Step_, Level"));
    }

    [Fact]
    public void A_shooting_box_counts_each_tap_once_even_when_entered_again()
    {
        StartLevel();
        AddFile("box.object", """{ "components": { "MetricLevelShooting": { "m_MetricEvents": "Shots" } } }""");
        SceneObject box = Content.Load<SceneObject>("box")!.Copy();
        box.SendMessage(Physics.TriggerEntered);
        // If the second entry started a second count, the single tap below would be reported as 2.
        box.SendMessage(Physics.TriggerEntered);

        var middle = new Vector2(Screen.Width, Screen.Height) / 2f;
        InputFeed.PointerDown(0, middle);
        InputFeed.PointerUp(0, middle);
        Step(2);
        box.SendMessage(Physics.TriggerLeft);

        Assert.Equal(["v2 Soft Launch [Shots, 1]"], Sent("v2 Soft Launch [Shots"));
        // Leaving the box reports the count and also switches the box off.
        Assert.False(box.ActiveSelf);
    }

    [Fact]
    public void The_lesson_in_shooting_reports_how_often_the_player_clicked()
    {
        Player.StartLevel("solarsystem01-world1-level3");
        Player.PlayToRow(8);
        Assert.Empty(Sent("v2 Soft Launch [Level 4: Clicks"));
        Player.ClickAt(0.5f, 0.5f);
        Player.PlayToRow(16);

        // Exactly one report must come by row 16. Its count only has to differ from zero; the
        // exact number is left open.
        Assert.DoesNotContain("Clicks, 0]", Assert.Single(Sent("v2 Soft Launch [Level 4: Clicks")));
    }
}
