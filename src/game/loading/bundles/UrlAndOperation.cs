namespace Zimbler.Loading;

/// <summary>A place in a queue. A barrier has no bundle, and a dependency no operation.</summary>
/// <param name="Number">Greater for what was asked for later.</param>
public sealed record UrlAndOperation(string? BundleName, bool IsDependency, AssetBundleLoadOperation? Operation, int Number, int Frame)
{
    public bool IsFor(string bundleName) => bundleName.Equals(BundleName, StringComparison.OrdinalIgnoreCase);
}
