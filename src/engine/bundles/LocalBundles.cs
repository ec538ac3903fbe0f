namespace Engine;

/// <summary>The packed bundles that came with the game, in a folder beside the content. A checkout has none.</summary>
public static class LocalBundles
{
    public const string FolderName = "AssetBundles";

    public static string Location => World.Doors.LocalBundles.Location;

    public static IReadOnlyList<string> List() => DataFolder.Ask(World.Doors.LocalBundles, "list", Location, door => door.List("")) ?? [];

    public static byte[]? Read(string name) => DataFolder.Ask(World.Doors.LocalBundles, "read", name, door => door.Read(name));
}
