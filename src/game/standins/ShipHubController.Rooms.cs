namespace Zimbler.Hub;

// Stands in for the rooms that the shop knows of.
public sealed partial class ShipHubController
{
    private readonly ReplicatorRoom m_ReplicatorRoom = new();

    public object? GetShipRoomByID(string id) => id == "Replicator" ? m_ReplicatorRoom : null;

    public void OpenShopPopup() => UIManager.Instance.Push<ShopMain>();
}
