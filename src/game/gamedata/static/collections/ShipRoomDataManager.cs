using System.Collections;

namespace Zimbler.Data;

/// <summary>The rooms of the ship.</summary>
public sealed class ShipRoomDataManager : StaticDataManagerBase<ShipRoomDataManager, ShipRoomDataCache>, IEnumerable<ShipRoomData>
{
    public int Length => Cache.Rooms.Length;

    public ShipRoomData this[int index] => Cache.Rooms[index];

    public ShipRoomData? GetRoomByID(RoomID? id) => id == null ? null : this.FirstOrDefault(room => room.RoomID == id);

    public IEnumerator<ShipRoomData> GetEnumerator() => Cache.Rooms.OfType<ShipRoomData>().GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
