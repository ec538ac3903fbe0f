namespace Zimbler.Data;

/// <summary>The ID of every store item, by guid.</summary>
public sealed class StoreItemIDTable : IDTable<StoreItemIDTable, StoreItemID>
{
    protected override string Noun => "Store Item ID";

    public static StoreItemID? StoreItemID(string? guid) => Find(guid, nameGuid: true)?.ID;

    public static bool StoreItemIDExists(string? guid) => Exists(guid);

    public static string? StoreItemIDPath(string? guid) => Find(guid)?.Path;
}
