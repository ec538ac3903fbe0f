namespace Zimbler.Hub;

/// <summary>The kiosk. Its action is complete when the shop is closed again.</summary>
public sealed class ShopMachine : InRoomObject
{
    public override void ShipClick()
    {
        base.ShipClick();
        UIManager.Instance.Push<ShopMain>()?.CloseCallback = RunActionCompleteCallback;
    }
}
