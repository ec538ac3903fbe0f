/*
 * Hands the switch to the map and goes on at once; false takes the force off again.
 */
using static Zimbler.Flow.Units.Stage;

namespace Zimbler.Flow.Units;

public sealed class ForceNavHUDNoInfo : ActionUnit
{
    public ValueInput<bool> ForceNoInfo { get; } = new("ForceNoInfo");

    protected override void Act() => Map.SetForceNoInfo(ForceNoInfo.Value);
}
