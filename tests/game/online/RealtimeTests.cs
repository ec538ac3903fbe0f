namespace Tests;

public sealed class RealtimeTests : WorldTest
{
    private static readonly MatchFoundMessage s_Match = new("m1", "host", 1, "token", []);

    private readonly EchoingRealtimeBackend m_Server = new();
    private readonly List<string> m_Answers = [];

    public RealtimeTests() => Backend.Client = m_Server;

    [Fact]
    public void Every_search_is_answered_once()
    {
        var matchmaking = Spawn<GSMatchmaking>();
        void Find(string who) => matchmaking.FindMatch("duel", (channel, error) => m_Answers.Add($"{who}: {channel?.Name}{error}"));

        // The search made while signed out must be answered without a match, so its answer comes
        // first in the expected list.
        m_Server.Authenticated = false;
        Find("signed out");
        m_Server.Authenticated = true;
        Find("first");
        Find("second");
        Step();
        m_Server.MatchFound!(s_Match);
        // No search is open once the match is found, so this late event must add no answer to the
        // list.
        m_Server.MatchNotFound!();
        Find("cancelled");
        matchmaking.CancelFindMatch("duel", null);
        Step();

        Assert.Equal(["signed out: Not authenticated.", "first: Replaced by another search.", "second: Channel_m1", "cancelled: "], m_Answers);
        ExpectError("Unable to FindMatch");
        ExpectError("Match Request already in progress");
    }

    [Fact]
    public void A_channel_smooths_its_ping_and_ignores_samples_over_the_threshold()
    {
        var channel = Spawn<GSRealtimeChannel>();
        channel.InitializeChannel(s_Match);
        (channel.useAveragePingThreshold, channel.averagePingThreshold) = (true, 50f);
        Step();
        // The packet has to leave in the Step before the clock moves on by 201 ms; half of that,
        // cut to a whole number, is the ping of 100.
        void Sample(long serverLead)
        {
            channel.ForceTimeSync();
            Step();
            Clock.UtcNow += TimeSpan.FromMilliseconds(201);
            m_Server.Echo(serverLead);
        }

        // The average takes three quarters of each new ping: 0.75 * 100 = 75, then 0.25 * 75 +
        // 0.75 * 100 = 93.75. The delta is the lead less the ping, 500 - 100 = 400. The second
        // sample leaves it alone until the threshold is off, when 900 - 100 = 800.
        Sample(500);
        Assert.Equal((100, 75f, 400), (channel.ping, channel.averagePing, channel.serverTimestampDelta));
        Sample(900);
        Assert.Equal((93.75f, 400), (channel.averagePing, channel.serverTimestampDelta));
        channel.DisableAveragePingThreshold();
        Sample(900);
        Assert.Equal(800, channel.serverTimestampDelta);

        Run(11f, 0.1f);
        Assert.Equal(2, m_Server.TimeSyncPackets.Count);
    }

    [Fact]
    public void Leaving_a_team_that_was_fetched_twice_leaves_it()
    {
        var team = Spawn<GameSparksManager>().SceneObject.AddComponent<GSTeam>();
        // The reply names red at the top and in the list, yet TeamIds must hold it once, or
        // leaving could remove one entry and keep another.
        m_Server.Reply = BackendReply.Success(ScriptData.Parse("""{ "teamId": "red", "teams": [{ "teamId": "red" }] }"""));
        team.FetchJoinedTeam(_ => { });
        Step(2);
        Assert.Equal(["red"], team.TeamIds);

        team.LeaveTeam("red", _ => m_Answers.Add($"{team.IsInTeam}"));
        Step();
        Assert.Equal(["False"], m_Answers);
    }

    [Theory]
    [InlineData("1000500", 4, 496)]
    [InlineData("9223372036854775807", 0, 0)]
    [InlineData("null", 0, 0)]
    public void The_backends_clock_is_estimated_from_a_sane_round_trip(string serverTimestamp, long ping, long lead)
    {
        // The round trip is 1000009 - 1000000 = 9, and half of it, cut, is a ping of 4. The lead
        // is 1000500 - 1000000 - 4 = 496. An absurd or missing server time leaves both at 0 and
        // logs an error.
        Clock.UtcNow = GSTime.Convert(1_000_009);
        m_Server.Reply = BackendReply.Success(ScriptData.Parse($$"""{ "clientTimestamp": 1000000, "serverTimestamp": {{serverTimestamp}} }"""));
        var time = Spawn<GSTime>();
        Step(1, 0f);

        Assert.Equal((ping, lead), (time.Ping, time.ServerTimestamp - time.LocalTimestamp));
        if (ping == 0)
        {
            ExpectError("Error with server TimeSync event: ");
        }
    }

    [Fact]
    public void Signed_out_the_clock_tries_once_an_interval()
    {
        m_Server.Authenticated = false;
        AddFile("clock.object", """{ "components": { "GSTime": { "m_SyncInterval": 2, "m_VerboseLogs": true } } }""");
        Content.Load<SceneObject>("clock")!.Copy();
        // Five seconds at an interval of 2 leave room for tries at about 0, 2 and 4 seconds.
        Run(5f);
        Assert.Equal(3, Logged.Count(entry => entry.Message.Contains("Unable to perform time sync")));
    }
}
