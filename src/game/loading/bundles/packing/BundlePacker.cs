using System.Security.Cryptography;
using System.Text.RegularExpressions;

namespace Zimbler.Loading;

/// <summary>Makes what a bundle server serves out of the content of the running world.</summary>
public static partial class BundlePacker
{
    /// <summary>Writes every bundle whose files are here, and the manifest, into the platform's folder. Answers the manifest.</summary>
    public static NimbralManifest Pack(IDataFolder folder, AssetBundleDatabase? database = null)
    {
        List<AssetBundleInfo> records = [.. (database ?? new()).Records.Where(bundle => AssetBundle.ShippedFilesAt(bundle.BundlePaths).Any())];
        records.ForEach(bundle => bundle.PreBuild?.Invoke(bundle));
        var files = records.ToDictionary(
            bundle => bundle.FullName,
            bundle => AssetBundle.ShippedFilesAt(bundle.BundlePaths).Distinct().ToDictionary(file => file, file => Content.LoadText(file)!));

        string platform = Utility.GetPlatformForAssetBundles();
        NimbralManifest manifest = NimbralManifest.Of(records);
        manifest.BundleDependencies = FindDependencies(files);
        foreach (AssetBundleInfo bundle in records)
        {
            byte[] archive = BundleArchive.Pack(files[bundle.FullName]);
            folder.Replace($"{platform}/{bundle.FullName}", archive);
            manifest.BundleHashes = [.. manifest.BundleHashes, new(bundle.FullName, Convert.ToHexStringLower(SHA256.HashData(archive), 0, 16))];
            bundle.PostBuild?.Invoke(bundle);
        }

        // Last, so that a server on this folder never promises what is not there yet.
        manifest.SaveNimbralManifest(folder, $"{platform}/{NimbralManifest.FileName}");
        return manifest;
    }

    /// <summary>A bundle depends on those whose files its own files name, and on all that these depend on.</summary>
    private static NimbralManifest.BundleDependency[] FindDependencies(Dictionary<string, Dictionary<string, string>> bundles)
    {
        ILookup<string, string> owners = (
            from bundle in bundles
            from file in bundle.Value.Keys
            from name in new[] { file, Path.ChangeExtension(file, null) }
            select (Name: name, Owner: bundle.Key)).ToLookup(entry => entry.Name, entry => entry.Owner);

        return [.. bundles.Keys.Select(bundle =>
        {
            List<string> needed = [bundle];
            for (int i = 0; i < needed.Count; i++)
            {
                needed.AddRange([.. bundles[needed[i]].Values.SelectMany(text => Paths().Matches(text)).SelectMany(path => owners[path.Value]).Except(needed)]);
            }

            return new NimbralManifest.BundleDependency(bundle, [.. needed.Skip(1).Order(StringComparer.Ordinal)]);
        })];
    }

    /// <summary>What may be a path: all between two quotes, or in a format without quotes, a word.</summary>
    [GeneratedRegex("""(?<=")[^"\n:]*/[^"\n:]*(?=[":])|[\w./-]+""")]
    private static partial Regex Paths();
}
