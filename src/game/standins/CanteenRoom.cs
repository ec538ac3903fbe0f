namespace Zimbler.Hub;

/// <summary>Stands in for the canteen: it has no stands.</summary>
public sealed class CanteenRoom : OnlineShipRoom
{
    public void PlayCharacterSpit(ShipConsumableActivator stand) { }
}
