/*
 * Checks which events the analytics layer passes on, to which service and with which user id, by
 * reading the list that the local analytics keeps. Services are started first, because an event
 * logged without them is refused. The later tests cover a restart of the services and the log file
 * in the data folder.
 */
namespace Tests;

public sealed class AnalyticsTests : OnlineTest
{
    [Fact]
    public void Events_reach_one_service_and_carry_the_player_once_signed_in()
    {
        StartServices();
        SignIn();
        KestraneMetrics.LogEvent("NoLivesPlay");

        // The two start-up events come before the sign-in and have no user id; the one logged
        // after it has.
        Assert.Equal(
            [
                ("""AppsFlyer SessionStart {"SessionStart":"true"}""", null),
                ("""Flurry ConnectionOnBoot {"Status":"Online","Type":"Wifi"}""", null),
                ("Flurry NoLivesPlay {}", Server.UserId),
            ],
            LocalAnalytics.Events.Select(entry => (entry.ToString(), entry.UserId)));
        Assert.DoesNotContain(Logged, entry => entry.Message.Contains(Server.UserId));
    }

    [Theory]
    [InlineData(10, 1)]
    [InlineData(11, 0)]
    public void An_event_has_at_most_ten_parameters(int count, int sent)
    {
        StartServices();
        var parameters = Enumerable.Range(0, count).ToDictionary(i => $"p{i}", object? (i) => i);
        MetricsManager.LogEvent("Misc", "Wide", parameters);
        MetricsManager.LogEvent("AppsFlyer", "Wide", parameters);
        // Two calls are made, so ten parameters give 2 events and eleven give 0: an event that is
        // too wide is dropped whole, not cut short.
        Assert.Equal(sent * 2, LocalAnalytics.Events.Count(entry => entry.Name == "Wide"));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void After_a_restart_every_event_is_still_sent_exactly_once(bool sessionEnded)
    {
        SceneObject services = StartServices();
        KestraneMetrics.LogEventWithParameters(sessionEnded ? "SessionEnd" : "RunStart", []);
        services.Destroy();
        KestraneMetrics.LogEvent("Lost");
        // An event between two runs of the services is refused with an error and is not kept for
        // the next run.
        ExpectError("Must call Init for MetricsManager before you can log event: Lost");

        StartServices();
        KestraneMetrics.LogEvent("Again");

        // A second entry here would mean that something from the destroyed services was still
        // sending.
        Assert.Single(Events, "Again");
        Assert.DoesNotContain("Lost", Events);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_player_can_read_the_log_or_switch_it_off(bool on)
    {
        DataFolder.Replace("analytics.log", "the run before");
        DataFolder.Replace("settings.json", $$"""{ "analytics.locallog": "{{on}}", "service.flurry.androidkey": "hush" }""");
        StartServices();

        // The file must exist in both cases, since the text is used without a null check; switched
        // off, it just lacks the event.
        Assert.Equal(on, DataFolder.ReadText("analytics.log")!.Contains("2026-06-10 12:00:00Z Flurry ConnectionOnBoot"));
        // The log of the run before is set aside only when logging is on.
        Assert.Equal(on, DataFolder.Exists("analytics.previous.log"));
        Assert.DoesNotContain("hush", DataFolder.ReadText("analytics.log") + string.Concat(Logged));
    }
}
