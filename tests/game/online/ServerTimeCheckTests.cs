/*
 * Checks how the local clock is judged against the time that the backend reports. Each test
 * scripts or withholds the server's reply, starts GetServerTime, and reads the verdict from
 * OnTimeReturned or LocalTimeIsCorrect.
 */
namespace Tests;

public sealed class ServerTimeCheckTests : OnlineTest
{
    private readonly List<bool> m_Results = [];

    public ServerTimeCheckTests()
    {
        Server.Available = true;
        // A zone three hours from UTC would make the check fail if local time were compared with
        // the server's UTC.
        Clock.Zone = TimeZoneInfo.CreateCustomTimeZone("west", TimeSpan.FromHours(-3), "", "");
        ServerTimeCheck.OnTimeReturned += m_Results.Add;
    }

    [Theory]
    [InlineData(299, true)]
    [InlineData(-299, true)]
    [InlineData(300, false)]
    [InlineData(-300, false)]
    public void The_clock_may_be_less_than_five_minutes_off(int seconds, bool correct)
    {
        // The reply counts ticks since the Unix epoch. The limit is exclusive both ways: 299
        // seconds pass, 300 do not.
        Answer("GetCurrentTime", $$"""{ "Time": {{(Time.UtcNow.AddSeconds(seconds) - DateTime.UnixEpoch).Ticks}} }""");
        ServerTimeCheck.GetServerTime();
        Step(1, 0f);
        Assert.Equal([correct], m_Results);
    }

    [Theory]
    [InlineData("{}")]
    [InlineData("""{ "Time": "noon" }""")]
    [InlineData("""{ "Time": 9223372036854775807 }""")]
    [InlineData("""{ "Time": -9223372036854775808 }""")]
    public void An_absurd_reply_is_a_failure(string json)
    {
        Answer("GetCurrentTime", json);
        ServerTimeCheck.GetServerTime();
        Step(2);

        Assert.Equal([false], m_Results);
        Assert.Single(Logged, entry => entry.Level == LogLevel.Warning);
    }

    [Fact]
    public void The_check_that_ends_last_wins()
    {
        // The silent request is still open when the second one succeeds. It fails after about five
        // seconds, between 4.9 and 5.1, and its failure replaces the good result.
        Server.Silent = true;
        ServerTimeCheck.GetServerTime();
        Server.Silent = false;
        ServerTimeCheck.GetServerTime();
        Run(4.9f, 0.1f);
        Assert.True(ServerTimeCheck.LocalTimeIsCorrect);
        Run(0.2f, 0.1f);
        Assert.False(ServerTimeCheck.LocalTimeIsCorrect);
    }

    [Fact]
    public void The_debug_switch_forces_a_wrong_clock()
    {
        ServerTimeCheck.DebugServerTimeWrong = true;
        ServerTimeCheck.GetServerTime();
        Step();
        Assert.Equal([false], m_Results);
    }
}
