using static Zimbler.Flow.Units.Stage;

namespace Zimbler.Flow.Units;

/// <summary>Whether the hub is only passed through, on the way back into the last level.</summary>
public sealed class ReplayPending() : ValueUnit<bool>("Result")
{
    protected override bool Read() => Map != null && Map.ReplayPending;
}
