namespace Zimbler.Loading;

/// <summary>What the completion callback of a bundle request is told. A barrier has no bundle name.</summary>
public readonly record struct AssetBundleLoadedArgs(AssetBundleLoadOperation Operation, string? BundleName);
