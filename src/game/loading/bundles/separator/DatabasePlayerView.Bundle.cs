/*
 * Reads the bundle's index, loads the database's bundled assets into m_LoadedAssets with a limited
 * number of requests at a time, and later empties that dictionary together with the template
 * copies. Both routines are lazy, so nothing runs until the caller steps them, and a yield gives
 * the frame back. Templates should be loaded only once BundleAssetState is Loaded, because Combine
 * takes meshes and clips from m_LoadedAssets and reports those that are not there yet. A second
 * load needs an unload first, as it refuses to start on a dictionary that still has entries.
 */
namespace Zimbler.Loading;

// Bringing the separated assets in, and letting them go. The caller runs these routines.
public sealed partial class DatabasePlayerView
{
    public const int Unlimited = -1;

    public enum eBundleAssetState
    {
        Unloaded,
        Loading,
        Loaded,
        Unloading,
    }

    public eBundleAssetState BundleAssetState { get; private set; }

    /// <summary>The bundle manager has to have its manifest.</summary>
    public IEnumerator<Wait> LoadAssetsFromBundle(string bundleFullName, int queue, int concurrentLoads, Action<float>? onProgress) =>
        LoadAssetsFromBundle(new AssetBundleResourceAdapter(bundleFullName, queue), concurrentLoads, onProgress);

    public IEnumerator<Wait> LoadAssetsFromBundle(IResourceAdapter bundle, int concurrentLoads, Action<float>? onProgress)
    {
        if (m_DebugLogging)
        {
            Logger.Info($"[AssetSeparator] Loading assets for bundle: {m_AssetBundleFullName}");
        }

        // Thrown at the first step, not at the call, since an iterator's body waits for MoveNext.
        if (m_LoadedAssets.Count > 0)
        {
            throw new InvalidOperationException($"[AssetSeparator] Error Expected previous assets to be cleared in AssetSeparator database:{m_AssetBundleFullName}");
        }

        IResourceAdapterRequest? indexRequest = bundle.LoadAsync(m_Database.m_BundleIndexPath, typeof(TextAsset));
        while (indexRequest is { IsDone: false })
        {
            yield return Wait.NextFrame;
        }

        // ReadIndex throws when there is no index; the state has not become Loading by then, so
        // UnloadBundleAssets stays possible.
        Stack<BundleIndex.AssetEntry> pending = ReadIndex(indexRequest?.Asset as TextAsset);
        BundleAssetState = eBundleAssetState.Loading;
        List<LoadJob> active = [];
        int total = m_Database.m_BundledAssetList.Count;
        do
        {
            // Zero or less means no limit. With a limit of 2 and 5 entries, two requests start now
            // and another only when one of them has finished.
            while ((concurrentLoads <= 0 || active.Count < concurrentLoads) && pending.TryPop(out BundleIndex.AssetEntry? entry))
            {
                active.Add(new LoadJob(entry, bundle.LoadAsync(entry.m_BundlePath, typeof(EngineObject))));
            }

            TakeFinished(active);
            // Entries neither pending nor active count as done, including those missing from the
            // index: with 10 in total, 6 pending and 2 active it reports 0.2.
            onProgress?.Invoke(total == 0 ? 1f : (float)(total - pending.Count - active.Count) / total);
            int frame = Time.Frame;
            yield return Wait.NextFrame;
            if (m_DebugLogging && frame == Time.Frame)
            {
                Logger.Error(
                    "[AssetSeparator] Expected yield to not return until next frame so when loading from asset bundles they can get Update calls to load."
                    + $" But frame has not changed, FrameCount: {frame}");
            }
        }
        while (active.Count + pending.Count > 0);

        BundleAssetState = eBundleAssetState.Loaded;
    }

    /// <summary>Destroys the combined copies and lets go of the bundle's assets, which live on wherever they are still used.</summary>
    public IEnumerator<Wait> UnloadBundleAssets(int maxItemsPerStep)
    {
        if (BundleAssetState == eBundleAssetState.Loading)
        {
            Logger.Error("[AssetSeparator] UnloadBundleAssets can't be done before loading task has finished");
            yield break;
        }

        BundleAssetState = eBundleAssetState.Unloading;
        int count = 0;
        while (ReleaseOne())
        {
            // With a limit of 2 it pauses after the 2nd, 4th and 6th item; zero or less never
            // pauses, which OnDestroy relies on.
            if (maxItemsPerStep > 0 && ++count % maxItemsPerStep == 0)
            {
                yield return Wait.NextFrame;
            }
        }

        BundleAssetState = eBundleAssetState.Unloaded;
    }

    // Without a limit the routine ends in its first step.
    protected override void OnDestroy() => UnloadBundleAssets(Unlimited).MoveNext();

    /// <summary>
    /// Takes out one template copy or, when none are left, one loaded asset; false means that both
    /// dictionaries are empty. Only the copies are destroyed.
    /// </summary>
    private bool ReleaseOne()
    {
        if (m_TemplateInstances.Keys.FirstOrDefault() is { } template && m_TemplateInstances.Remove(template, out SceneObject? copy))
        {
            copy.Destroy();
            return true;
        }

        return m_LoadedAssets.Keys.FirstOrDefault() is { } asset && m_LoadedAssets.Remove(asset);
    }

    /// <summary>
    /// Entries pop in the reverse order of m_BundledAssetList. A path that the index lacks is
    /// logged and left out, so the rest still load.
    /// </summary>
    private Stack<BundleIndex.AssetEntry> ReadIndex(TextAsset? text)
    {
        BundleIndex index = BundleIndex.FromJson(
            text?.Text ?? throw new InvalidOperationException($"[AssetSeparator] Expected to find BundleIndex in AssetBundle at: {m_Database.m_BundleIndexPath}"));
        Stack<BundleIndex.AssetEntry> pending = [];
        foreach (string path in m_Database.m_BundledAssetList)
        {
            if (index.ResourceBundlePathMap.TryGetValue(path, out BundleIndex.AssetEntry? entry))
            {
                pending.Push(entry);
            }
            else
            {
                Logger.Error($"[AssetSeparator] Expected resource in bundle at path: {path} ");
            }
        }

        return pending;
    }

    private void TakeFinished(List<LoadJob> active)
    {
        // Goes backwards so that RemoveAt shifts only entries already visited.
        for (int i = active.Count - 1; i >= 0; i--)
        {
            // A null request does not match, so it counts as finished with a null asset instead of
            // being waited for forever.
            if (active[i].Request is { IsDone: false })
            {
                continue;
            }

            (string path, EngineObject? asset) = (active[i].AssetEntry.m_ResourcePath, active[i].Request?.Asset);
            active.RemoveAt(i);
            if (!m_LoadedAssets.TryAdd(path, asset))
            {
                throw new InvalidOperationException($"[AssetSeparator] Error Did not expect duplicate resource. Bundle:{m_AssetBundleFullName} Asset:{path}");
            }

            if (asset == null)
            {
                Logger.Error($"[AssetSeparator] Did not expect null asset. AssetBundle: {m_AssetBundleFullName} Asset: {path}");
            }
        }
    }

    private readonly record struct LoadJob(BundleIndex.AssetEntry AssetEntry, IResourceAdapterRequest? Request);
}
