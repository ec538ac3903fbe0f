using Zimbler;
using Zimbler.Loading;

namespace Desktop;

/// <summary>A run of the program that packs the bundles and opens no window.</summary>
internal static class Packing
{
    /// <summary>Answers the program's exit code.</summary>
    public static int Run(IContentSource content, string folder)
    {
        int exitCode = 0;
        void Fail(string problem)
        {
            Console.Error.WriteLine(problem);
            exitCode = 1;
        }

        Logger.Logged += entry =>
        {
            if (entry.IsError)
            {
                Fail(entry.Message);
            }
        };

        using var world = new World(new Doors { Content = content });
        ZimblerGame.RegisterContentTypes();
        try
        {
            NimbralManifest manifest = BundlePacker.Pack(new DiskDataFolder(folder));
            Console.WriteLine($"Packed {manifest.BundleHashes.Length} bundles into {AssetBundleManagerUtils.LocalAssetBundlesFolder(folder)}.");
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Fail(exception.Message);
        }

        return exitCode;
    }
}
