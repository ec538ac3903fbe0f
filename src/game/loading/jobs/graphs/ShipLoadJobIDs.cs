namespace Zimbler.Loading;

/// <summary>The jobs of the graphs that load the hub.</summary>
public static class ShipLoadJobIDs
{
    public const int UnloadGameUI = 0;
    public const int LoadShip = 1;
    public const int LoadPlanet = 2;
    public const int LoadShipUI = 3;
    public const int Cleanup = 4;
}
