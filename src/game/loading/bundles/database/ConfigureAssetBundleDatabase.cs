namespace Zimbler.Loading;

/// <summary>A note for whoever makes a slim build: the bundles that a new player needs without a download.</summary>
public sealed class ConfigureAssetBundleDatabase : Component
{
    public AssetBundleDatabase? _assetBundleDB;

    public List<string> _localAssetBundle =
    [
        "zimbler_originalgreen1", "zimbler_galaxy1", "zimbler_phonesblue1",
        "solarsystem01-world1-level0", "solarsystem01-world1-level1", "solarsystem01-world1-level2", "solarsystem01-world1-level3",
    ];
}
