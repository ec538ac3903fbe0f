namespace Zimbler.Data;

/// <summary>The ID of every room of the ship, by guid.</summary>
public sealed class RoomIDTable : IDTable<RoomIDTable, RoomID>
{
    protected override string Noun => "room ID";

    public static RoomID? RoomID(string? guid) => Find(guid)?.ID;

    public static bool RoomIDExists(string? guid) => Exists(guid);

    public static string? RoomIDPath(string? guid) => Find(guid)?.Path;
}
