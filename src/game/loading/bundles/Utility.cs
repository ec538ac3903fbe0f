namespace Zimbler.Loading;

/// <summary>The names of the folders that bundles lie in.</summary>
public static class Utility
{
    public const string AssetBundlesOutputPath = LocalBundles.FolderName;

    /// <summary>The folder of this platform on a server.</summary>
    public static string GetPlatformForAssetBundles() => OperatingSystem.IsWindows() ? "Windows" : OperatingSystem.IsMacOS() ? "OSX" : "Linux";
}
