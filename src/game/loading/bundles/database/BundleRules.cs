namespace Zimbler.Loading;

/// <summary>The bundles that follow from the content, so that nothing new needs a second entry.</summary>
internal static class BundleRules
{
    private const string CostumeFolder = "costumes";

    /// <summary>Each shipped level's file, and the folder of the same name.</summary>
    public static IEnumerable<AssetBundleInfo> Levels() => Levels(level => level.IsShipped);

    /// <summary>A level that is in the making, or on no map. It can be played from its files, but is in no database and is never packed.</summary>
    public static AssetBundleInfo? UnshippedLevel(string bundleName) =>
        Levels(level => bundleName.Equals(level.AssetBundleName, StringComparison.OrdinalIgnoreCase)).FirstOrDefault();

    public static IEnumerable<AssetBundleInfo> Costumes() =>
        from steps in AssetBundle.ShippedFilesAt([CostumeFolder]).Select(file => file.Split('/'))
        where steps.Length > 2
        group steps by steps[1] into folder
        select Record(folder.Key, isLocal: true, $"{CostumeFolder}/{folder.Key}");

    public static IEnumerable<AssetBundleInfo> Archives() =>
        LocalBundles.List().Where(file => file != NimbralManifest.FileName).Select(file => Record(file, isLocal: true));

    private static IEnumerable<AssetBundleInfo> Levels(Func<LevelMeta, bool> which) =>
        from level in LevelMetaTable.MetaTableAsset?.Elements.Values ?? []
        where level.Meta is { AssetBundleName.Length: > 0 } && which(level.Meta)
        group Path.ChangeExtension(level.Path, null) by level.Meta!.AssetBundleName into paths
        select Record(paths.Key, paths.All(HasFile), [.. paths]);

    private static bool HasFile(string path) => AssetBundle.ShippedFilesAt([path]).Any(file => file[path.Length] == '.');

    private static AssetBundleInfo Record(string fullName, bool isLocal, params string[] paths)
    {
        (string name, string variant) = AssetBundleInterface.SplitFullName(fullName);
        return new AssetBundleInfo { Name = name, Variant = variant, IsLocal = isLocal, BundlePaths = paths };
    }
}
