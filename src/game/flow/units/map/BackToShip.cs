/*
 * Leaves the map for the ship, but only if the map's controller is found and a room ID is given;
 * otherwise nothing changes. The panels are swapped inside the change of screen, while the calls
 * after it end the map and give the ship its input and camera back.
 */
using static Zimbler.Flow.Units.Stage;

namespace Zimbler.Flow.Units;

/// <summary>Cuts to a room of the ship.</summary>
public sealed class BackToShip : ActionUnit
{
    public ValueInput<RoomID?> ReturnRoom { get; } = new("ReturnRoom");

    protected override void Act()
    {
        if (!this.Finds<PlanetMenuController>() || this.Needs(ReturnRoom.Value, "Room ID provided is null.") == null)
        {
            return;
        }

        ChangeScreen(() =>
        {
            Panels.TopPanel?.PopSelf();
            Panels.Push<ShipHUD>();
        });
        Map.End();
        GameController.Instance.PlayerOnShip = true;
        Ship.AllowTouchInput();
        Ship.ShipCamera.SceneObject.SetActive(true);
        // An ID whose room is not found only skips the focus; the rest of the return still
        // happens.
        ReturnRoom.Find<ShipRoomBase>()?.FocusOnRoom(0f, 0f, true, true, ShipHubController.RoomOffsets.Centre, null);
        Ship.UpdateShipHUD();
    }
}
