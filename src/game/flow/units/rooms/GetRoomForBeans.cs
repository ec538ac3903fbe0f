/*
 * Gives the same room that FocusOnBeanRoom moves the camera to.
 */
using static Zimbler.Flow.Units.Stage;

namespace Zimbler.Flow.Units;

public sealed class GetRoomForBeans() : ValueUnit<ShipRoomBase?>("BeanRoom")
{
    protected override ShipRoomBase? Read() => Ship.GetRoomByCurrencyType();
}
