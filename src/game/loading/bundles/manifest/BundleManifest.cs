namespace Zimbler.Loading;

/// <summary>The shape of the report that other bundle builders write beside each bundle. The game reads none.</summary>
public sealed record BundleManifest(
    int ManifestFileVersion,
    string CRC,
    AssetBundleManifestObject AssetBundleManifest,
    BundleManifest.BundleHashes Hashes,
    int HashAppended,
    BundleManifest.ClassType[] ClassTypes,
    string[] Assets,
    string[] Dependencies)
{
    public sealed record BundleHashes(HashObject AssetFileHash, HashObject TypeTreeHash);

    public sealed record HashObject(int serializedVersion, string Hash);

    public sealed record ClassType(int Class, string Script);
}
