using System.Text.Json;

namespace Zimbler.Economy;

/// <summary>Identifies one boost. Scenes and templates write its guid.</summary>
public sealed class BoostID : IDAsset
{
    public static BoostID FromContent(JsonElement guid) => BoostIDTable.Named(guid, "boost");
}
