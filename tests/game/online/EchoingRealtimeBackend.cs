namespace Tests;

/// <summary>A backend with matches, whose realtime server does nothing but answer the clock's packets when told to.</summary>
public sealed class EchoingRealtimeBackend : IBackend, IRealtimeService, IRealtimeSession
{
    private IRealtimeListener? m_Listener;

    public event Action<bool>? AvailabilityChanged { add { } remove { } }

    public event Action<string>? AuthenticationChanged { add { } remove { } }

    public bool Available => true;

    public bool Authenticated { get; set; } = true;

    public string UserId => "player";

    public Action<MatchFoundMessage>? MatchFound { get; set; }

    public Action? MatchNotFound { get; set; }

    public BackendReply Reply { get; set; } = BackendReply.Success();

    public Queue<RTData> TimeSyncPackets { get; } = [];

    public void Deliver(BackendRequest request, Action<BackendReply> onReply) => World.Post(() => onReply(Reply));

    public IRealtimeSession Connect(MatchFoundMessage match, IRealtimeListener listener)
    {
        m_Listener = listener;
        World.Post(() => listener.OnRTReady(true));
        return this;
    }

    public int SendData(int opCode, DeliveryIntent intent, RTData data, IReadOnlyList<int> peers)
    {
        if (opCode == 998 && peers is [0])
        {
            TimeSyncPackets.Enqueue(data);
        }

        return 1;
    }

    public void Disconnect() => m_Listener = null;

    /// <summary>Answers the oldest packet as a server whose clock read that much more than the packet's.</summary>
    public void Echo(long serverLead)
    {
        RTData data = TimeSyncPackets.Dequeue();
        data.SetLong(2, data.GetLong(1) + serverLead);
        m_Listener!.OnPacketReceived(new RTPacket(998, data));
    }
}
