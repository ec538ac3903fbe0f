/*
 * Passes a click on the machine to the handler that the room gives in SetData, and hands the room
 * RunActionCompleteCallback in return, so that the room also decides when the click counts as
 * complete.
 */
namespace Zimbler.Hub;

/// <summary>The gumball machine. Its room decides what a click on it does.</summary>
public sealed class ReplicatorMachine : InRoomObject
{
    private Action? m_ShipClickCallback;

    public void SetData(ReplicatorRoom room, Action clickHandler)
    {
        m_ShipClickCallback = clickHandler;
        room.ReplicatorClickedCallback = RunActionCompleteCallback;
    }

    public override void ShipClick()
    {
        base.ShipClick();
        // Both conditions have to hold: during the tutorial a click goes through even without a
        // connection.
        if (Application.Reachability == Reachability.None && ReplicatorRoom.TutorialIsOver)
        {
            UIManager.Instance.Push<ConnectionPopup>()?.InitialSetup(Texts.Of(LocalisationEnum.No_Connection), ShipClick, () => { });
            MetricsConnectionController.Instance?.SendLostConnectionLocal("Replicator Machine");
            return;
        }

        MiscData.Instance.UpdateLastReplicatorBuckets();
        (m_ShipClickCallback ?? RunActionCompleteCallback)();
    }
}
