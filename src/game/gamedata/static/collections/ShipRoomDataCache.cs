namespace Zimbler.Data;

/// <summary>The payload of <see cref="ShipRoomDataManager"/>.</summary>
[JsonVersion("ShipRoomDataCache.v1")]
public sealed class ShipRoomDataCache : StaticDataCache
{
    [NotNull(Elements = true), MinSize(1)] private ShipRoomData[]? m_ShipRooms = [];

    public ShipRoomData[] Rooms => m_ShipRooms ?? [];

    public override bool HasContent => Rooms.Length > 0;

    /// <summary>A room without data stays shut, and without the cockpit there is no way to the map.</summary>
    public override string? Fault => base.Fault
        ?? (Array.Exists(Rooms, room => room?.RoomID?.ID == StoryQuestFocusOnObject.CockpitRoomID) ? null : "holds no cockpit.");

    public override string ToString() => "ShipRoomDataManager";

    protected override void CheckContent(ValidationResultBuilder result) =>
        result.LogDuplicates(Rooms, room => room.RoomID, room => $"Room ID used multiple times, {room.RoomID}");
}
