namespace Zimbler.Online;

// All times here are milliseconds, but for the interval and the timer.
public sealed partial class GSRealtimeChannel
{
    public const float NO_AVERAGE_PING_THRESHOLD = -1f;
    public const long NO_PING = -1;
    public const int TIME_SYNC_OPCODE = 998;

    private float m_TimeSyncInterval = 5f;
    private float m_SyncTimer;

    /// <summary>With the ping and the smoothed ping.</summary>
    public event Action<long, float>? OnTimeSyncPacketReceived;

    public static IReadOnlyList<int> SERVER_ONLY { get; } = [0];

    public long localTimestamp => DateTime_Epoch.ToTimestamp(Time.UtcNow);

    public long ping { get; private set; }

    /// <summary>The server's clock minus the local one.</summary>
    public long serverTimestampDelta { get; private set; }

    public bool hasRecievedTimeSync { get; private set; }

    public float averagePing { get; private set; }

    /// <summary>The weight of the newest sample in <see cref="averagePing"/>.</summary>
    public float averagePingSmoothValue { get; set => field = Maths.Clamp01(value); }

    /// <summary>While it is in use, samples are only accepted when the smoothed ping is below it.</summary>
    public float averagePingThreshold { get; set; }

    public bool useAveragePingThreshold { get; set; }

    public bool doUpdateTimer { get; set; }

    public static float CalculateAveragePing(long currentPing, float previousAverage, float smoothValue) =>
        (currentPing - previousAverage) * smoothValue + previousAverage;

    public void SetTimeSyncInterval(float seconds) => m_TimeSyncInterval = seconds;

    /// <summary>Synchronises after that many seconds, and in the next frame at the earliest.</summary>
    public void ForceTimeSync(float seconds = 0f) => m_SyncTimer = Math.Max(seconds, 1e-6f);

    public void DisableAveragePingThreshold() => (averagePingThreshold, useAveragePingThreshold) = (NO_AVERAGE_PING_THRESHOLD, false);

    public void UpdateAveragePing(long currentPing) => averagePing = CalculateAveragePing(currentPing, averagePing, averagePingSmoothValue);

    public void SendTimeSyncPacket() =>
        SendData(TIME_SYNC_OPCODE, new GSRTServerTimeSync { ClientTimestamp = localTimestamp }.ToRTData(), SERVER_ONLY);

    public void PacketHandler_TimeSyncPacket(RTPacket packet)
    {
        hasRecievedTimeSync = true;
        if (new GSRTServerTimeSync(packet.Data) is not { ClientTimestamp: long sent, ServerTimeStamp: long server })
        {
            Logger.Error("TimeSyncPacket did not contain expected data: " + packet.Data);
            return;
        }

        long currentPing = (localTimestamp - sent) / 2;
        UpdateAveragePing(currentPing);
        if (ping == NO_PING || !useAveragePingThreshold || averagePing < averagePingThreshold)
        {
            ping = currentPing;
            serverTimestampDelta = server - sent - ping;
        }

        OnTimeSyncPacketReceived?.Invoke(ping, averagePing);
        LogVerbose(GSTime.DescribeSync(ping, serverTimestampDelta));
    }

    protected override void OnFrame()
    {
        if (m_SyncTimer > 0f && doUpdateTimer && (m_SyncTimer -= Time.UnscaledDeltaTime) <= 0f)
        {
            SendTimeSyncPacket();
            m_SyncTimer = m_TimeSyncInterval;
        }
    }

    private void ResetTimeSync()
    {
        DisableAveragePingThreshold();
        (ping, averagePing, averagePingSmoothValue) = (NO_PING, 0f, 0.75f);
        (hasRecievedTimeSync, doUpdateTimer) = (false, true);
    }

    /// <summary>The packet that goes to the server with the client's time and comes back with the server's added.</summary>
    public sealed class GSRTServerTimeSync(RTData? data = null) : GSRTParser(data)
    {
        private enum IndexKey
        {
            ClientTimestamp = 1,
            ServerTimeStamp = 2,
        }

        public long? ClientTimestamp
        {
            get => Data.GetLong((int)IndexKey.ClientTimestamp);
            set => Data.SetLong((int)IndexKey.ClientTimestamp, value);
        }

        public long? ServerTimeStamp
        {
            get => Data.GetLong((int)IndexKey.ServerTimeStamp);
            set => Data.SetLong((int)IndexKey.ServerTimeStamp, value);
        }
    }
}
