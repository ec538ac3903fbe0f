using IDs = Zimbler.Loading.InitialJobIDs;

namespace Zimbler.Loading;

/// <summary>What the two ways from the landing scene into the game share: the one to the ship, and the one into the first run of all.</summary>
public abstract class BootLoadingService : LoadingService
{
    protected const float FinalDelaySeconds = 1f;

    private const float ManifestSeconds = 10f;

    /// <param name="restartLoadingPopup">It lies on the screen, so that it lasts as long.</param>
    protected BootLoadingService(InitialLoadingScreen screen, SceneObject restartLoadingPopup)
    {
        // The interface scene takes the place of the landing scene long before the boot is over.
        screen.Root.MakePersistent();
        screen.LoadingService = this;
        if (World.Doors.Workshop is { } workshop)
        {
            workshop.LoadAhead(Resources.Folder);
            Array.ForEach(ThemeManager.Instance.m_Themes, workshop.LoadAhead<ThemeAsset>);
        }

        restartLoadingPopup.SetActive(false);
        OnError += () =>
        {
            Logger.Error("RESET THE GAME");
            restartLoadingPopup.SetActive(true);
        };
    }

    /// <summary>One after the other, from counting the boot to the track scene.</summary>
    protected static Job[] JobsUpToTheTrack(UpdatePopup updatePopup) =>
    [
        new LogBootCount(),
        new LoadGameConfiguration(IDs.LogBootCount),
        new CheckForUpdate(updatePopup, IDs.LoadGameConfiguration),
        new DownloadStaticData(IDs.CheckForUpdate),
        new InitializeAssetBundleManager(ManifestSeconds, IDs.DownloadStaticData),
        new LoadInitialAssetBundles(IDs.InitializeAssetBundleManager),
        SceneJob(SceneNames.Interface, IDs.LoadGameUI, LoadSceneMode.Single, IDs.LoadInitialAssetBundles),
        SceneJob(SceneNames.RaceTrack, IDs.LoadRacetrack, LoadSceneMode.Additive, IDs.LoadGameUI),
    ];

    protected static LoadScene SceneJob(string scene, int id, LoadSceneMode mode, int after) =>
        new(scene, id, LoadPriority.Normal, LocalisationEnum.Loading, mode, after);

    protected static LogMetricsStep FunnelStep(string text, EarlyAccess.Funnel flag, int after) => new(
        () => GameProgress.EarlyAccess.Get(flag), reached => GameProgress.EarlyAccess.Set(flag, reached), FunnelEvent(text), after);

    protected static Dictionary<string, string> FunnelEvent(string text) => new() { [MetricLevelTrigger.kParameterName] = text };
}
