namespace Zimbler.Loading;

/// <summary>
/// Boots the game: the online services, the save files, then the graph that leads to the ship or into the first run.
/// It sits on the loading screen and lasts as long, because the restart popup may need it after its scene has gone.
/// </summary>
public sealed class LandingSceneController : Component
{
    private const string OldInstallKey = "EarlyAccess01_LoadComplete";

    /// <summary>The seconds that the backend gets to become available.</summary>
    [Authored] private float m_WaitForGSTime;
    [Authored] private InitialLoadingScreen m_InitialLoadingScreen = null!;
    [Authored] private SceneObject _restartLoadingPopup = null!;
    [Authored] private LevelField? m_FirstBootLevel;
    [Authored] private UpdatePopup m_UpdatePopup = null!;

    private LevelField? BootLevel => LevelManager.Instance.GetSpecialLevelByGuid(m_FirstBootLevel!.Guid);

    [Callable]
    public void RestartLoading()
    {
        if (_restartLoadingPopup.ActiveSelf)
        {
            _restartLoadingPopup.SetActive(false);
            RestartInitialLoadingService.Restart(m_InitialLoadingScreen).OnError += OfferRestart;
        }
    }

    protected override void OnCreate()
    {
        m_UpdatePopup.SceneObject.SetActive(false);
        if (World.Doors.Workshop is { } workshop)
        {
            workshop.Pace = WorkshopPace.Waits;
        }
    }

    protected override void OnStart() => StartRoutine(Boot());

    // After a restart the files are still valid from the last time while they are read again.
    private static Wait UntilRead(SaveData.File file) => Wait.Until(() => file.IsValid && !file.IsBusy);

    private static void WipeOldPreferences()
    {
        if (Preferences.HasKey(OldInstallKey))
        {
            Preferences.DeleteAll();
            GameProgress.Instance.PlayedBeforeWipe = true;
        }
    }

    private IEnumerator<Wait> Boot()
    {
        LoadingService services = InitServicesLoadingService.Load(m_WaitForGSTime);
        yield return Wait.Until(() => services.IsComplete);

        GameController.LoadAllData();
        yield return UntilRead(LocalData.Instance);
        AudioControllerNew.Instance.SetVolumesToSavedValues();
        yield return UntilRead(KestraneSaveFile.Instance);
        WipeOldPreferences();

        bool firstRun = BeginsWithFirstRun();
        LoadingService graph = firstRun
            ? FirstBootLoadingService.Load(m_InitialLoadingScreen, _restartLoadingPopup, m_UpdatePopup)
            : InitialLoadingService.Load(m_InitialLoadingScreen, _restartLoadingPopup, m_UpdatePopup);
        graph.OnComplete += () => GameController.Instance.SetInitialLoadingScreen(m_InitialLoadingScreen);
        if (firstRun)
        {
            graph.OnComplete += PlayBootLevel;
        }
    }

    private bool BeginsWithFirstRun()
    {
        if (GameProgress.Instance.HasPlayedFirstLevel || ZimblerGame.AskedLevel != null)
        {
            return false;
        }

        if (string.IsNullOrEmpty(m_FirstBootLevel?.Guid))
        {
            Logger.Error("[LandingSceneController] Unable to play boot level as it has not been given a value.");
            return false;
        }

        return BootLevel?.Meta is { IsShipped: true };
    }

    private void PlayBootLevel()
    {
        if (BootLevel is { } level)
        {
            GeneratedTrackManager.Instance.SetLevelScene(level);
            UI.Instance.PlayGame(day: true);
        }
        else
        {
            // The galaxy that has just come from the backend lacks it. The next boot knows that from the start.
            OfferRestart();
        }
    }

    private void OfferRestart() => _restartLoadingPopup.SetActive(true);
}
