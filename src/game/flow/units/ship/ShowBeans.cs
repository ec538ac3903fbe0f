using static Zimbler.Flow.Units.Stage;

namespace Zimbler.Flow.Units;

/// <summary>Warps in the beans that were brought home since the last visit.</summary>
public sealed class ShowBeans : ActionUnit
{
    protected override void Act() => Ship.ShowBeansInRooms();
}
