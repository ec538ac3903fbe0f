namespace Zimbler.Hub;

/// <summary>Stands in for the engine room: it has no pods.</summary>
public sealed class EngineeringRoom : ShipRoomBase
{
    public void ReturnToShipTeleport(Action? callback) => callback?.Invoke();
}
