namespace Zimbler.Loading;

/// <summary>A bundle in memory, and how many hold it there.</summary>
public sealed class LoadedAssetBundle(AssetBundle bundle, AssetBundleInfo? databaseInfo)
{
    public AssetBundle m_AssetBundle => bundle;

    public AssetBundleInfo? m_DatabaseInfo => databaseInfo;

    public int m_ReferencedCount { get; internal set; } = 1;

    /// <summary>What was made from the bundle lives on.</summary>
    public void Unload() => bundle.Unload();
}
