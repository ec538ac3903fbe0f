namespace Zimbler.Online;

/// <summary>Hears what happens in a realtime session, on the main thread.</summary>
public interface IRealtimeListener
{
    void OnPlayerConnectedToGame(int peerId);

    void OnPlayerDisconnected(int peerId);

    void OnRTReady(bool ready);

    void OnPacketReceived(RTPacket packet);
}
