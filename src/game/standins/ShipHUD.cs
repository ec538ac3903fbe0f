namespace Zimbler.Hub;

/// <summary>Stands in for the ship's panel: the game's name and a few buttons.</summary>
public sealed class ShipHUD : UIPanel
{
    [Callable]
    public void ButtonEvent_Play() => ShipHubController.Instance.PlayNextLevel();

    [Callable]
    public void ButtonEvent_Shop() => ShipHubController.Instance.OpenShopPopup();

    [Callable]
    public void ButtonEvent_Replicator() => ReplicatorRoom.OpenWheel();

    [Callable]
    public void ButtonEvent_Settings() => UIManager.Instance.Push<SettingsPopup1>();
}
