namespace Zimbler.Hub;

/// <summary>Somebody who carries a quest marker, and whose room says what a click on him does.</summary>
public class RoomCharacter : ShipCharacter
{
    [Authored] private SceneObject? m_Notification;
    [Authored] private RoomID? m_InitialRoom;

    /// <summary>Runs at every click.</summary>
    public Action? ShipClickAction { private get; set; }

    public override void ShipClick()
    {
        base.ShipClick();
        ShipClickAction?.Invoke();
    }

    public override void ShowNotification() => m_Notification?.SetActive(true);

    public override void HideNotification() => m_Notification?.SetActive(false);

    protected override void OnStart()
    {
        base.OnStart();

        // One who begins hidden may have been placed elsewhere before he starts.
        if (CurrentRoom == null && m_InitialRoom != null && ShipHubController.Instance != null)
        {
            SetCurrentRoom(ShipHubController.Instance.GetShipRoomByID(m_InitialRoom));
        }
    }
}
