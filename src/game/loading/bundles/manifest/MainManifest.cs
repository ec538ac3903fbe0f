namespace Zimbler.Loading;

/// <summary>The shape of the report that other bundle builders write for a whole build. The game reads none.</summary>
public sealed record MainManifest(int ManifestFileVersion, string CRC, AssetBundleManifestObject AssetBundleManifest);
