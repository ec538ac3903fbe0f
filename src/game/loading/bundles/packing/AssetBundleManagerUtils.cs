namespace Zimbler.Loading;

/// <summary>For build scripts: fills the local folder of a game that is about to be shipped. The running game never calls it.</summary>
public static class AssetBundleManagerUtils
{
    public const string NimbralManifestFilename = "NimbralManifest";

    public static string PlatformName => Utility.GetPlatformForAssetBundles();

    public static string StreamingAssetsFolder => LocalBundles.Location;

    /// <summary>Where the packer wrote to when it was given this folder.</summary>
    public static string LocalAssetBundlesFolder(string packedFolder) => Path.Join(packedFolder, PlatformName);

    public static void DeleteStreamingAssetsFolder()
    {
        if (Directory.Exists(StreamingAssetsFolder))
        {
            Logger.Info($"Deleting: {StreamingAssetsFolder}");
            Directory.Delete(StreamingAssetsFolder, recursive: true);
        }
    }

    public static void CreateStreamingAssetBundlesFolder()
    {
        if (!Directory.Exists(StreamingAssetsFolder))
        {
            Logger.Info($"Creating: {StreamingAssetsFolder}");
            Directory.CreateDirectory(StreamingAssetsFolder);
        }
    }

    /// <summary>Copies the manifest and the bundles that the database calls local.</summary>
    public static void MoveAssetBundlesToStreamingAssets(AssetBundleDatabase database, string packedFolder)
    {
        foreach (FileInfo file in new DirectoryInfo(LocalAssetBundlesFolder(packedFolder)).EnumerateFiles())
        {
            if (file.Name == NimbralManifest.FileName || database.FindBundleInfoFullName(file.Name) is { IsLocal: true })
            {
                file.CopyTo(Path.Join(StreamingAssetsFolder, file.Name), overwrite: true);
            }
        }
    }
}
