namespace Zimbler.Loading;

/// <summary>Replaces the hub with a level.</summary>
public sealed class LevelLoadingService : LoadingService
{
    private readonly LoadSceneAssetBundle m_SceneJob;

    private LevelLoadingService(string bundleName, string scenePath)
    {
        ScenePath = scenePath;
        m_SceneJob = new LoadSceneAssetBundle(
            bundleName, scenePath, LevelJobIDs.LoadLevel, isAdditive: true, LoadPriority.Low, LocalisationEnum.Loading, LevelJobIDs.DownloadLevel);
    }

    public string ScenePath { get; }

    public bool IsAbandoned { get; private set; }

    /// <summary>A test loads the given bundle and scene in place of the level's own.</summary>
    public static LevelLoadingService LoadLevel(LevelField level, bool isTest, string assetBundleName, string path)
    {
        string bundleName = isTest ? assetBundleName : level.Meta?.AssetBundleName ?? "";
        var service = new LevelLoadingService(bundleName, isTest ? path : level.Path ?? "");
        return Launch(
            service,
            new UnloadScene(SceneNames.Ship, LevelJobIDs.UnloadShip),
            new UnloadScene(SceneNames.PlanetNavigation, LevelJobIDs.UnloadPlanet),
            new DownloadLevelBundle(LevelJobIDs.DownloadLevel, bundleName, AssetBundleManager.AnyQueue),
            service.m_SceneJob);
    }

    /// <summary>Stops for good and leaves no level behind, not even one that was about to come to life.</summary>
    public void Abandon()
    {
        if (!IsAbandoned)
        {
            IsAbandoned = true;
            Cancel();
            m_SceneJob.Discard();
        }
    }
}
