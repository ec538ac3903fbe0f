using System.Text.Json;

namespace Zimbler.Economy;

/// <summary>Identifies one store item. Scenes and templates write its guid.</summary>
public sealed class StoreItemID : IDAsset
{
    public static StoreItemID FromContent(JsonElement guid) => StoreItemIDTable.Named(guid, "store item");
}
