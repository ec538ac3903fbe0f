namespace Zimbler.Loading;

/// <summary>What a completion callback is told. There is no bundle after a failure, and a barrier has not even a name.</summary>
public readonly record struct AssetBundleLoadedArgs(LoadedAssetBundle? LoadedBundle, AssetBundleLoadOperation Operation, string? BundleName);
