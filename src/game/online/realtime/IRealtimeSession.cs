namespace Zimbler.Online;

/// <summary>The connection to the server of one match.</summary>
public interface IRealtimeSession
{
    /// <summary>No peers means all of them; peer 0 is the server. Answers the size of the packet in bytes.</summary>
    int SendData(int opCode, DeliveryIntent intent, RTData data, IReadOnlyList<int> peers);

    void Disconnect();
}
