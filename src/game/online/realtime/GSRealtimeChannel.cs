namespace Zimbler.Online;

/// <summary>One realtime session: packets by opcode, peers that come and go, and the server's clock. Nothing in the game uses it.</summary>
public sealed partial class GSRealtimeChannel : Component, IRealtimeListener
{
    private const int UnhandledOpCode = -1;

    private readonly Dictionary<int, PacketReceivedDelegate> m_PacketHandlers = [];

    public delegate void PacketReceivedDelegate(RTPacket packet);

    public event Action<int>? OnPeerConnect;

    public event Action<int>? OnPeerDisconnect;

    public bool verboseLogging { get; set; }

    public RealtimeSessionInfo? sessionInfo { get; private set; }

    public IRealtimeSession? gameSparksRTEngine { get; private set; }

    public bool isReady { get; private set; }

    private string Address => $"host {sessionInfo?.host} : {sessionInfo?.port}";

    public void InitializeChannel(MatchFoundMessage match)
    {
        Disconnect();
        ResetTimeSync();
        SetPacketHandler(TIME_SYNC_OPCODE, PacketHandler_TimeSyncPacket);
        sessionInfo = new RealtimeSessionInfo(match);
        Logger.Info("[GSRealtimeChannel] Attempting to connect RTSession to " + Address);
        gameSparksRTEngine = (Backend.Client as IRealtimeService)?.Connect(match, this);
    }

    public void Disconnect(bool destroySelf = false)
    {
        gameSparksRTEngine?.Disconnect();
        gameSparksRTEngine = null;
        sessionInfo = null;
        isReady = false;
        m_SyncTimer = 0f;
        m_PacketHandlers.Clear();
        if (destroySelf)
        {
            SceneObject.Destroy();
        }
    }

    public void SetPacketHandler(int opCode, PacketReceivedDelegate handler)
    {
        Logger.Assert(opCode != UnhandledOpCode, "[GSRealtimeChannel] OpCode cannot be -1, this is reserved for unhandled packet "
            + "callback, use SetUnhandledPacketHandler to set this");
        m_PacketHandlers[opCode] = handler;
    }

    public void SetUnhandledPacketHandler(PacketReceivedDelegate handler) => m_PacketHandlers[UnhandledOpCode] = handler;

    public void RemovePacketHandler(int opCode) => m_PacketHandlers.Remove(opCode);

    public void SendString(int opCode, string text, IReadOnlyList<int>? peers = null)
    {
        var data = new RTData();
        data.SetString(1, text);
        SendData(opCode, data, peers);
    }

    public void SendData(int opCode, RTData data, IReadOnlyList<int>? peers = null) =>
        SendData(opCode, data, DeliveryIntent.Reliable, peers);

    public void SendData(int opCode, RTData data, DeliveryIntent intent, IReadOnlyList<int>? peers = null)
    {
        if (!isReady || gameSparksRTEngine == null)
        {
            Logger.Error("[GSRealtimeChannel] Unable to send message, channel is not ready. "
                + "Check the isReady flag before trying to send data.");
            return;
        }

        int size = gameSparksRTEngine.SendData(opCode, intent, data, peers ?? []);
        LogVerbose($"[GSRealtimeChannel] Sent JSON String, packet size = {size} bytes");
    }

    public void OnRTReady(bool ready)
    {
        LogVerbose(ready ? "[GSRealtimeChannel] Channel Ready > " + Address : "[GSRealtimeChannel] Channel Not Ready! " + Address);
        isReady = ready;
        if (ready)
        {
            m_SyncTimer = m_TimeSyncInterval;
        }
    }

    public void OnPlayerConnectedToGame(int peerId)
    {
        LogVerbose("[GSRealtimeChannel] Player Connected, " + peerId);
        OnPeerConnect?.Invoke(peerId);
    }

    public void OnPlayerDisconnected(int peerId)
    {
        LogVerbose("[GSRealtimeChannel] Player Disconnected, " + peerId);
        OnPeerDisconnect?.Invoke(peerId);
    }

    public void OnPacketReceived(RTPacket packet)
    {
        if (m_PacketHandlers.TryGetValue(packet.OpCode, out var handler) || m_PacketHandlers.TryGetValue(UnhandledOpCode, out handler))
        {
            handler(packet);
        }
        else if (verboseLogging)
        {
            Logger.Warning($"[GSRealtimeChannel] Unhandled packet with opCode: {packet.OpCode}\n{packet}");
        }
    }

    protected override void OnDestroy() => Disconnect();

    private void LogVerbose(string message)
    {
        if (verboseLogging)
        {
            Logger.Info(message);
        }
    }
}
