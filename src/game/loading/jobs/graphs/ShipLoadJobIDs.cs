namespace Zimbler.Loading;

/// <summary>The jobs of the graphs that load the hub.</summary>
public static class ShipLoadJobIDs
{
    public const int LoadShip = 1;
}
