/*
 * Sends connection analytics in two ways. PlayerConnectionOnBoot records the connection type and
 * reports it, and OnFrame compares reachability with the previous frame and reports the moment it
 * goes away. The stored type is not refreshed after boot, so a player who started on Wifi and
 * loses carrier data is still reported with "Wifi".
 */
namespace Zimbler.Online;

/// <summary>Reports how the player is connected at boot, and where in the game the network goes away.</summary>
public sealed class MetricsConnectionController : SceneSingleton<MetricsConnectionController>
{
    private bool m_Connection;

    /// <summary>The kind of connection seen at boot; later losses are reported with it.</summary>
    public string typeOfLastConnection { get; private set; } = "";

    public void PlayerConnectionOnBoot()
    {
        (string status, typeOfLastConnection) = Application.Reachability switch
        {
            Reachability.Carrier => ("Online", "Carrier Data"),
            Reachability.LocalNetwork => ("Online", "Wifi"),
            _ => ("Offline", "None"),
        };
        KestraneMetrics.LogEventWithParameters("ConnectionOnBoot", new() { ["Status"] = status, ["Type"] = typeOfLastConnection });
        Logger.Info("Connection Type: " + typeOfLastConnection);
    }

    public void SendLostConnectionLocal(string? place)
    {
        if (!string.IsNullOrEmpty(place))
        {
            ActionOffline(place);
        }
    }

    public void ConnectionLostLogEvent(string state) =>
        KestraneMetrics.LogEventWithParameters("ConnectionLost", new() { ["Local"] = state, ["Type"] = typeOfLastConnection });

    public void ActionOffline(string place) => KestraneMetrics.LogEventWithParameters("TryConnect", new() { ["Local"] = place });

    protected override void OnFrame()
    {
        bool wasConnected = m_Connection;
        m_Connection = Application.Reachability != Reachability.None;
        // The previous value starts as false, so a game started offline reports no loss. A loss
        // seen while there is no game controller is not made up for later, because m_Connection is
        // already false on the next frame.
        if (wasConnected && !m_Connection && GameController.Instance != null)
        {
            ConnectionLostLogEvent(GameController.Instance.state.ToString());
        }
    }
}
