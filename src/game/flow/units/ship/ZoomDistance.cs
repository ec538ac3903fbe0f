/*
 * Asks the ship for the zoom value of the chosen level, anew at each read.
 */
using static Zimbler.Flow.Units.Stage;

namespace Zimbler.Flow.Units;

public sealed class ZoomDistance() : ValueUnit<int>("Beans")
{
    public ValueInput<ShipHubController.ZoomLevels> ZoomLevel { get; } = new("ZoomLevel");

    protected override int Read() => Ship.GetZoomLevel(ZoomLevel.Value);
}
