namespace Zimbler.Loading;

/// <summary>The bundles that follow from the content, so that nothing new needs a second entry.</summary>
internal static class BundleRules
{
    private const string CostumeFolder = "costumes";

    /// <summary>Each shipped level's file, and the folder of the same name.</summary>
    public static IEnumerable<AssetBundleInfo> Levels() =>
        from level in LevelMetaTable.MetaTableAsset?.Elements.Values ?? []
        where level.Meta is { IsShipped: true, AssetBundleName.Length: > 0 }
        group Path.ChangeExtension(level.Path, null) by level.Meta!.AssetBundleName into paths
        select Record(paths.Key, paths.All(HasFile), [.. paths]);

    public static IEnumerable<AssetBundleInfo> Costumes() =>
        from steps in AssetBundle.ShippedFilesAt([CostumeFolder]).Select(file => file.Split('/'))
        where steps.Length > 2
        group steps by steps[1] into folder
        select Record(folder.Key, isLocal: true, $"{CostumeFolder}/{folder.Key}");

    public static IEnumerable<AssetBundleInfo> Archives() =>
        LocalBundles.List().Where(file => file != NimbralManifest.FileName).Select(file => Record(file, isLocal: true));

    private static bool HasFile(string path) => AssetBundle.ShippedFilesAt([path]).Any(file => file[path.Length] == '.');

    private static AssetBundleInfo Record(string fullName, bool isLocal, params string[] paths)
    {
        (string name, string variant) = AssetBundleInterface.SplitFullName(fullName);
        return new AssetBundleInfo { Name = name, Variant = variant, IsLocal = isLocal, BundlePaths = paths };
    }
}
