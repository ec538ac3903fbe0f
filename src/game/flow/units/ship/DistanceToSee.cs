using static Zimbler.Flow.Units.Stage;

namespace Zimbler.Flow.Units;

/// <summary>From how far the window sees this much of the ship's height. A tall one gets nearer.</summary>
public sealed class DistanceToSee() : ValueUnit<float>("Distance")
{
    public ValueInput<float> Height { get; } = new("Height");

    protected override float Read() => Height.Value / 2f / Ship.ShipCamera.HalfSizeAt(1f).Y;
}
