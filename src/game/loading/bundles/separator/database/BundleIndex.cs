/*
 * Maps each resource path to its place in the bundle, converting between a list field and the
 * dictionary used for lookups.
 */
namespace Zimbler.Loading;

/// <summary>A text inside a bundle that says where in it each separated asset lies.</summary>
public sealed class BundleIndex
{
    public const string kBundleIndexName = "AssetSeparatorBundleIndex.txt";

    public List<AssetEntry> m_AssetList = [];

    public Dictionary<string, AssetEntry> ResourceBundlePathMap { get; private set; } = [];

    public static BundleIndex FromJson(string text)
    {
        BundleIndex index = FieldMapper.FromJson<BundleIndex>(text);
        // Throws if two entries share a resource path.
        index.ResourceBundlePathMap = index.m_AssetList.ToDictionary(entry => entry.m_ResourcePath);
        return index;
    }

    public string ToJson()
    {
        // The list is rebuilt from the map, so entries put only into the list are lost.
        m_AssetList = [.. ResourceBundlePathMap.Values];
        return FieldMapper.ToJson(this);
    }

    public sealed class AssetEntry
    {
        public string m_ResourcePath = "";
        public string m_BundlePath = "";
    }
}
