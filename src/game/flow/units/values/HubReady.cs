using static Zimbler.Flow.Units.Stage;

namespace Zimbler.Flow.Units;

/// <summary>Whether the hub is shown. After a level its graph starts during the summary, long before that.</summary>
public sealed class HubReady() : ValueUnit<bool>("Result")
{
    protected override bool Read() =>
        Ship.IsShown && LoadingService.Instance is not { IsComplete: false } && Map != null && Map is { Initialised: true, IsOpeningByItself: false };
}
