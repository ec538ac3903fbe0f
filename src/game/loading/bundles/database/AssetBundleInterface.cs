namespace Zimbler.Loading;

/// <summary>The way to the running manager's database.</summary>
public static class AssetBundleInterface
{
    /// <summary>Without one, every bundle counts as remote.</summary>
    public static AssetBundleDatabase? AssetBundles
    {
        get
        {
            AssetBundleDatabase? database = AssetBundleManager.Instance == null ? null : AssetBundleManager.Instance.AssetDatabase;
            if (database == null)
            {
                Logger.ErrorOnce("AssetDatabase is not assigned on AssetBundleManager object");
            }

            return database;
        }
    }

    public static AssetBundleInfo? GetAssetBundleInfoFromName(string fullName)
    {
        (string name, string variant) = SplitFullName(fullName);
        return AssetBundles?.FindBundleInfoNameVariant(name, variant);
    }

    /// <summary>Brings the records in line with what was shipped.</summary>
    public static void SyncAssetBundleData() => AssetBundles?.Rebuild();

    /// <summary>What follows the last full stop is the variant.</summary>
    internal static (string Name, string Variant) SplitFullName(string fullName)
    {
        fullName = fullName.ToLowerInvariant();
        return fullName.LastIndexOf('.') is >= 0 and var stop ? (fullName[..stop], fullName[(stop + 1)..]) : (fullName, "");
    }
}
