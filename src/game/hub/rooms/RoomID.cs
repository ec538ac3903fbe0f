using System.Text.Json;

namespace Zimbler.Hub;

/// <summary>Identifies one room of the ship. Scenes and templates write its guid.</summary>
public sealed class RoomID : IDAsset
{
    public static RoomID FromContent(JsonElement guid) => RoomIDTable.Named(guid, "room");
}
