namespace Zimbler.Online;

/// <summary>Whether the device's clock agrees with the backend's, so that timed rewards cannot be had by moving it.</summary>
public static class ServerTimeCheck
{
    private const int TimeLimit = 5000;
    private const long Tolerance = 5 * TimeSpan.TicksPerMinute;

    // The ship asks every few seconds.
    private static readonly LogEventRequest s_Question = new("GetCurrentTime");

    private static bool s_LocalTimeIsCorrect;

    static ServerTimeCheck() => World.OnReset(() => (s_LocalTimeIsCorrect, DebugServerTimeWrong, OnTimeReturned) = (false, false, null));

    /// <summary>Raised with the result of every check that completes.</summary>
    public static event Action<bool>? OnTimeReturned;

    /// <summary>The result of the check that completed last; false before the first.</summary>
    public static bool LocalTimeIsCorrect => s_LocalTimeIsCorrect && !DebugServerTimeWrong;

    /// <summary>The console's switch that makes every result false.</summary>
    internal static bool DebugServerTimeWrong { get; set; }

    public static void GetServerTime()
    {
        Logger.Info("[ServerTimeCheck] Sending request for time to Gamesparks.");
        s_Question.Send(OnReply, OnError, TimeLimit);
    }

    public static void AddArbiscopeToggle() =>
        Arbiscope.AddToggle(-1, "Server time wrong", DebugServerTimeWrong, on => DebugServerTimeWrong = on);

    private static void OnError(BackendReply reply)
    {
        Logger.Warning("[ServerTimeCheck] Error getting something back from gamesparks. " + reply.Errors);
        Report(false);
    }

    private static void OnReply(BackendReply reply)
    {
        if (reply.ScriptData?.GetLong("Time") is not (long ticks and >= 0) || ticks > (DateTime.MaxValue - DateTime.UnixEpoch).Ticks)
        {
            Logger.Warning("[ServerTimeCheck] Gamesparks returned with errors. The reply holds no usable time.");
            Report(false);
            return;
        }

        bool correct = Math.Abs((Time.UtcNow - DateTime.UnixEpoch).Ticks - ticks) < Tolerance;
        Logger.Info(correct ? "[ServerTimeCheck] Time returned: true." : "[ServerTimeCheck] Time returned: false.");
        Report(correct);
    }

    private static void Report(bool correct)
    {
        s_LocalTimeIsCorrect = correct;
        OnTimeReturned?.Invoke(LocalTimeIsCorrect);
    }
}
