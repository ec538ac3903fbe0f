namespace Zimbler.Loading;

// What is in memory, what it depends on, and when it leaves.
public sealed partial class AssetBundleManager
{
    public bool DownloadDependenciesOnSameQueue;

    private readonly Dictionary<string, LoadedAssetBundle> m_LoadedAssetBundles = new(StringComparer.OrdinalIgnoreCase);
    private readonly Dictionary<string, string[]> m_Dependencies = new(StringComparer.OrdinalIgnoreCase);

    public IEnumerable<string> LoadedBundleNames => m_LoadedAssetBundles.Keys;

    /// <summary>-1 without a manifest.</summary>
    public int GetNumDependencies(string bundleName) => DependenciesOf(bundleName)?.Length ?? -1;

    /// <summary>The bundle once it and all that it depends on are in memory; the error is that of whichever of them failed.</summary>
    public LoadedAssetBundle? GetLoadedAssetBundle(string bundleName, out string? error)
    {
        error = null;
        foreach (string needed in Needs(bundleName))
        {
            error = GetDownloadError(needed);
            if (error != null || !IsInMemory(needed))
            {
                return null;
            }
        }

        return m_LoadedAssetBundles[bundleName];
    }

    /// <summary>Releases one reference of the bundle and of each of its dependencies. What was made from them lives on.</summary>
    [Callable]
    public void UnloadAssetBundle(string bundleName)
    {
        // The name that a load was given has to release what that load chose.
        bundleName = RemapVariantName(bundleName);
        string[] released = Needs(bundleName);
        m_Dependencies.Remove(bundleName);
        Array.ForEach(released, UnloadAssetBundleInternal);
    }

    internal bool IsInMemory(string bundleName) => m_LoadedAssetBundles.ContainsKey(bundleName);

    internal void AddReference(string bundleName) => m_LoadedAssetBundles[bundleName].m_ReferencedCount++;

    private void AddLoadedBundle(string bundleName, AssetBundle bundle) =>
        m_LoadedAssetBundles[bundleName] = new LoadedAssetBundle(bundle, AssetBundleInterface.GetAssetBundleInfoFromName(bundleName));

    private void UnloadAssetBundleInternal(string bundleName)
    {
        if (m_LoadedAssetBundles.TryGetValue(bundleName, out LoadedAssetBundle? bundle) && --bundle.m_ReferencedCount == 0)
        {
            bundle.Unload();
            m_LoadedAssetBundles.Remove(bundleName);
            m_Dependencies.Remove(bundleName);
            Log(LogType.Info, $"{bundleName} has been unloaded successfully");
        }
    }

    /// <summary>The bundle itself, then the dependencies that were asked for with it.</summary>
    private string[] Needs(string bundleName) => [bundleName, .. m_Dependencies.GetValueOrDefault(bundleName, [])];

    private string[]? DependenciesOf(string bundleName)
    {
        if (AssetBundleManifestObject == null)
        {
            Log(LogType.Error, $"Please initialize AssetBundleManifest by calling AssetBundleManager.Initialize() Loading: {bundleName}");
        }

        return AssetBundleManifestObject?.GetAllDependencies(bundleName);
    }

    private void LoadDependencies(string bundleName, int queue, HashSet<string> visited)
    {
        visited.Add(bundleName);
        if (DependenciesOf(bundleName) is not { Length: > 0 } listed)
        {
            return;
        }

        string[] dependencies = [.. listed.Select(RemapVariantName).Except([bundleName], StringComparer.OrdinalIgnoreCase)];
        if (!m_Dependencies.TryAdd(bundleName, dependencies))
        {
            Log(LogType.Warning, $"Already requested dependencies for {bundleName}");
        }

        foreach (string dependency in dependencies.Where(dependency => !visited.Contains(dependency)))
        {
            m_DownloadingErrors.Remove(dependency);
            Place(null, dependency, isDependency: true, DownloadDependenciesOnSameQueue ? queue : AnyQueue, visited);
        }
    }
}
