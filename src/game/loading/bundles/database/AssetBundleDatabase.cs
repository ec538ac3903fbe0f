namespace Zimbler.Loading;

/// <summary>Which bundles there are, and which came with the game. Levels and costumes are listed by rule.</summary>
public sealed class AssetBundleDatabase : Asset
{
    /// <summary>Bundles that no rule makes, or that differ from what it would make.</summary>
    public AssetBundleInfo[] assetBundles = [];

    private Dictionary<(string Name, string Variant), AssetBundleInfo>? m_ByNameAndVariant;

    public IEnumerable<AssetBundleInfo> Records => ByNameAndVariant.Values;

    private Dictionary<(string Name, string Variant), AssetBundleInfo> ByNameAndVariant => m_ByNameAndVariant ??= Build();

    public static string SanitizeVariant(string? variant) => variant ?? "";

    public AssetBundleInfo? FindBundleInfoFullName(string fullName) => Records.FirstOrDefault(bundle => bundle.FullName == fullName);

    public AssetBundleInfo? FindBundleInfoNameVariant(string name, string? variant) => ByNameAndVariant.GetValueOrDefault((name, SanitizeVariant(variant)));

    /// <summary>Looks anew at what was shipped.</summary>
    public void Rebuild() => m_ByNameAndVariant = Build();

    private Dictionary<(string, string), AssetBundleInfo> Build()
    {
        Dictionary<(string, string), AssetBundleInfo> records = [];
        foreach (AssetBundleInfo bundle in assetBundles)
        {
            if (!records.TryAdd((bundle.Name, SanitizeVariant(bundle.Variant)), bundle))
            {
                Logger.Error($"Did not expect duplicate bundle info for Name:{bundle.Name} and variant:{bundle.Variant}");
            }
        }

        foreach (AssetBundleInfo bundle in BundleRules.Levels().Concat(BundleRules.Costumes()).Concat(BundleRules.Archives()))
        {
            if (!records.TryAdd((bundle.Name, bundle.Variant), bundle))
            {
                records[(bundle.Name, bundle.Variant)].IsLocal |= bundle.IsLocal;
            }
        }

        return records;
    }
}
