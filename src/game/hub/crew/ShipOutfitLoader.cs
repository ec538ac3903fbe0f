namespace Zimbler.Hub;

/// <summary>Fetches the clothing for one figure of Zimbler. Of several requests the last wins.</summary>
public sealed class ShipOutfitLoader
{
    private const int DownloadQueue = 2;

    private AssetBundleLoadAssetOperation? m_Load;

    /// <summary>Calls back with the template, unless the load fails or the wearer is gone by then. No outfit only drops the last request.</summary>
    public void Load(string? outfit, Component wearer, Action<SceneObject> loaded)
    {
        m_Load = string.IsNullOrEmpty(outfit) ? null : AssetBundleManager.Instance.LoadAssetAsync(outfit, "outfit_ship", typeof(SceneObject), DownloadQueue);
        if (m_Load != null)
        {
            // Not a routine of the wearer, which would end if he were hidden meanwhile.
            TimeUtils.Run(OutfitRoutine(m_Load, outfit!, wearer, loaded));
        }
    }

    private IEnumerator<Wait> OutfitRoutine(AssetBundleLoadAssetOperation load, string outfit, Component wearer, Action<SceneObject> loaded)
    {
        while (load is { IsDone: false, WasDropped: false })
        {
            yield return Wait.NextFrame;
        }

        if (wearer == null || load != m_Load)
        {
            yield break;
        }

        if (load.GetAsset<SceneObject>() is { } template)
        {
            loaded(template);
        }
        else
        {
            Logger.Warning($"OnItemLoadComplete = {AssetBundleManager.Instance.GetDownloadError(outfit)}");
            AssetBundleManager.Instance.UnloadAssetBundle(outfit.ToLowerInvariant());
        }
    }
}
