namespace Zimbler.Hub;

/// <summary>Stands in for the cockpit: it has no navigation machine.</summary>
public sealed class CockpitRoom : ShipRoomBase
{
    public void UpdateCurrencies() { }

    public void ShowMapScreen() { }
}
