namespace Zimbler.Loading;

/// <summary>The bundles in a <see cref="MainManifest"/> or <see cref="BundleManifest"/>.</summary>
public sealed record AssetBundleManifestObject(Dictionary<string, AssetBundleManifestObject.AssetBundleInfoObject> AssetBundleInfos)
{
    public sealed record AssetBundleInfoObject(string Name, Dictionary<string, string> Dependencies);
}
