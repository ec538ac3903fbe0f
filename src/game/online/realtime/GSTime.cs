namespace Zimbler.Online;

/// <summary>
/// Estimates the backend's clock, from an event's round trip or from a realtime channel. Times are milliseconds.
/// Nothing in the game uses it.
/// </summary>
public sealed class GSTime : Component
{
    private static readonly long s_LatestTimestamp = Convert(new DateTime(9000, 1, 1));

    [Authored] private float m_SyncInterval;
    [Authored] private bool m_VerboseLogs;
    [Authored] private bool m_ResyncOnResume;
    [Authored] private bool m_ResyncOnRefocus;

    private long m_ServerTimeDelta;
    private float m_IntervalTimer;
    private GSRealtimeChannel? m_TimeChannel;

    static GSTime() => World.OnReset(() => OnServerTimeUpdated = null);

    public static event Action<GSTime>? OnServerTimeUpdated;

    public long Ping { get; private set; }

    public long LocalTimestamp => Convert(Time.UtcNow);

    public long ServerTimestamp
    {
        get
        {
            if (m_TimeChannel != null && !m_TimeChannel.doUpdateTimer)
            {
                UpdateFromTimeChannel();
            }

            return LocalTimestamp + m_ServerTimeDelta;
        }
    }

    public DateTime ServerTime => Convert(ServerTimestamp);

    public static DateTime Convert(long timestamp) => DateTime_Epoch.FromUnixTime(timestamp, millis: true);

    public static long Convert(DateTime time) => DateTime_Epoch.ToTimestamp(time);

    public static long GetStartOfDay(DateTime time) => Convert(time.Date);

    /// <summary>The beginning of the day's last second.</summary>
    public static long GetEndOfDay(DateTime time) => Convert(time.Date + new TimeSpan(23, 59, 59));

    /// <summary>In seconds; 0 or less switches the regular synchronisation off.</summary>
    public void SetSyncInterval(float seconds) => m_SyncInterval = seconds;

    public void SetSyncChannel(GSRealtimeChannel? channel) => m_TimeChannel = channel;

    public void UpdateFromTimeChannel()
    {
        Logger.Assert(m_TimeChannel != null,
            "[GSTime::UpdateFromTimeChannel] - Time channel is null. Make sure that it's valid before calling this function.");
        if (m_TimeChannel != null && m_TimeChannel.hasRecievedTimeSync)
        {
            (Ping, m_ServerTimeDelta) = (m_TimeChannel.ping, m_TimeChannel.serverTimestampDelta);
        }
    }

    /// <summary>Answers whether the event was sent. Either way the next regular attempt is one interval off.</summary>
    public bool TrySync()
    {
        m_IntervalTimer = m_SyncInterval;
        if (!Backend.Client.Available || !Backend.Client.Authenticated)
        {
            Verbose(Logger.Warning, "[GSTime] Unable to perform time sync event, GameSparks is unavailable or unauthorised.");
            return false;
        }

        Verbose(Logger.Info, "[GSTime] Performing time sync event.");
        new LogEventRequest("TimeSync").With("clientTimestamp", LocalTimestamp).Send(OnReply);
        return true;
    }

    internal static string DescribeSync(long ping, long delta) =>
        $"[GSTime] Sync complete, Ping(ms) = {ping},  ServerTimeDelta(ms) = {delta}";

    protected override void OnEnable() => TrySync();

    protected override void OnFrame()
    {
        if (m_TimeChannel != null)
        {
            UpdateFromTimeChannel();
        }
        else if (m_SyncInterval > 0f && (m_IntervalTimer -= Time.DeltaTime) <= 0f)
        {
            TrySync();
        }
    }

    protected override void OnPauseChanged(bool paused) => Resync(m_ResyncOnResume, $"{nameof(OnPauseChanged)} {paused}", !paused);

    protected override void OnFocusChanged(bool focused) => Resync(m_ResyncOnRefocus, $"{nameof(OnFocusChanged)} {focused}", focused);

    private static long? ReadTimestamp(BackendReply reply, string key) =>
        reply.ScriptData?.GetLong(key) is long stamp && stamp >= 0 && stamp <= s_LatestTimestamp ? stamp : null;

    private void Resync(bool wanted, string cause, bool playerIsBack)
    {
        if (wanted)
        {
            Verbose(Logger.Warning, "[GSTime] " + cause);
            if (playerIsBack)
            {
                TrySync();
            }
        }
    }

    private void OnReply(BackendReply reply)
    {
        if (reply.HasErrors || ReadTimestamp(reply, "clientTimestamp") is not long sent
            || ReadTimestamp(reply, "serverTimestamp") is not long server)
        {
            Logger.Error("Error with server TimeSync event: " + (reply.Errors ?? "the reply holds no usable times."));
            return;
        }

        Ping = (LocalTimestamp - sent) / 2;
        m_ServerTimeDelta = server - sent - Ping;
        Verbose(Logger.Info, DescribeSync(Ping, m_ServerTimeDelta));
        OnServerTimeUpdated?.Invoke(this);
    }

    private void Verbose(Action<string, EngineObject?> write, string message)
    {
        if (m_VerboseLogs)
        {
            write(message, this);
        }
    }
}
