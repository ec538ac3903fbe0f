using System.Globalization;
using System.Text;
using System.Text.Json;

namespace Zimbler.Loading;

/// <summary>What a set of bundles holds: their variants, what each depends on, and the hash that is its version in the cache.</summary>
public sealed class NimbralManifest
{
    public const string FileName = AssetBundleManagerUtils.NimbralManifestFilename + ".manifest";

    public NimbralManifest()
    {
    }

    /// <exception cref="JsonException">The text is no manifest.</exception>
    public NimbralManifest(string json)
    {
        object? root = JsonDictionary.Parse(json);
        BundlesWithVariants = [.. Items(root, nameof(BundlesWithVariants)).OfType<string>()];
        BundleDependencies = [.. Items(root, nameof(BundleDependencies)).Select(entry =>
            new BundleDependency(Member(entry, "BundleName") as string, [.. Items(entry, "Dependencies").OfType<string>()]))];
        BundleHashes = [.. Items(root, nameof(BundleHashes)).Select(entry =>
            new BundleHash(Member(entry, "BundleName") as string, Member(entry, "Hash") as string))];
    }

    public string[] BundlesWithVariants { get; set; } = [];

    public BundleDependency[] BundleDependencies { get; set; } = [];

    public BundleHash[] BundleHashes { get; set; } = [];

    /// <summary>Knows the variants of these bundles and no more: shipped files need neither a hash nor each other's loading.</summary>
    public static NimbralManifest Of(IEnumerable<AssetBundleInfo> bundles) =>
        new() { BundlesWithVariants = [.. bundles.Where(bundle => bundle.Variant.Length > 0).Select(bundle => bundle.FullName)] };

    /// <summary>Zero for a bundle that is not listed.</summary>
    public UInt128 GetAssetBundleHash(string bundleName) =>
        UInt128.TryParse(Array.Find(BundleHashes, entry => Same(entry.BundleName, bundleName))?.Hash, NumberStyles.HexNumber, null, out UInt128 hash) ? hash : 0;

    public string[] GetAllDependencies(string bundleName) =>
        Array.Find(BundleDependencies, entry => Same(entry.BundleName, bundleName))?.Dependencies ?? [];

    public void Reset() => (BundlesWithVariants, BundleDependencies, BundleHashes) = ([], [], []);

    public void SaveNimbralManifest(IDataFolder folder, string path) =>
        folder.Replace(path, Encoding.UTF8.GetBytes(JSONPresentationFormatter.Format(JsonSerializer.Serialize(this))));

    private static bool Same(string? name, string other) => other.Equals(name, StringComparison.OrdinalIgnoreCase);

    private static object? Member(object? json, string key) =>
        json is Dictionary<string, object?> members && members.TryGetValue(key, out object? value) ? value : throw new JsonException($"\"{key}\" is missing.");

    private static List<object?> Items(object? json, string key) => Member(json, key) as List<object?> ?? throw new JsonException($"\"{key}\" is no array.");

    public sealed record BundleDependency(string? BundleName, string[] Dependencies);

    public sealed record BundleHash(string? BundleName, string? Hash);
}
