namespace Zimbler.Data;

/// <summary>The ID of every boost, by guid.</summary>
public sealed class BoostIDTable : IDTable<BoostIDTable, BoostID>
{
    protected override string Noun => "Boost ID";

    public static BoostID? BoostID(string? guid) => Find(guid)?.ID;

    public static bool BoostIDExists(string? guid) => Exists(guid);

    public static string? BoostIDPath(string? guid) => Find(guid)?.Path;
}
