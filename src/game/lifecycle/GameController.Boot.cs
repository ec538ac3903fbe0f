namespace Zimbler.Lifecycle;

// From the controller's creation to the main menu, and what belongs to the application rather than to a level.
public sealed partial class GameController
{
    private const float SleepDelaySeconds = 60f;
    private const int BarrierQueue = 1;

    private InitialLoadingScreen? m_InitialLoadingScreen;
    private Routine? m_SleepTimeoutPending;

    /// <summary>The device's own file comes first: the others reach for its cached static data as soon as they are read.</summary>
    public static void LoadAllData()
    {
        try
        {
            LocalData.Instance.Load();
        }
        catch (Exception exception)
        {
            LocalData.Instance.Reset();
            Logger.Error($"Local data failed to load properly: {exception.Message}");
        }

        KestraneSaveFile.Instance.Load();
    }

    public static void SaveAllData(bool force)
    {
        KestraneSaveFile.Instance.Save(force);
        LocalData.Instance.Save(force);
    }

    /// <summary>Covers everything with one colour until the caller destroys the object.</summary>
    public static SceneObject ShowBlankScreen(Colour colour)
    {
        var screen = new SceneObject("[Loading Camera]");
        screen.MakePersistent();
        Camera camera = screen.AddComponent<Camera>();
        camera.Background = colour.WithAlpha(1f);
        camera.Mask = LayerMask.Nothing;
        camera.Order = 99;
        return screen;
    }

    public void SetInitialLoadingScreen(InitialLoadingScreen screen) => m_InitialLoadingScreen = screen;

    public InitialLoadingScreen? GetInitialLoadingScreen() => m_InitialLoadingScreen;

    public void DestroyInitialLoadingScreen()
    {
        if (m_InitialLoadingScreen != null)
        {
            m_InitialLoadingScreen.Root.Destroy();
        }
    }

    /// <summary>Starts the console's frame statistics anew once the running load, which would spoil them, is over.</summary>
    public void ResetArbiscopeFPS() => StartRoutine(ResetFrameRateAfterLoading());

    protected override void OnCreate()
    {
        base.OnCreate();
        if (Instance != this)
        {
            return;
        }

        m_Unattended = !Application.IsFocused;
        TimeSlower = GetComponent<TimeSlower>();

        // A start has one of a thousand courses of chance. That is intended.
        Chance.Seed(Time.LocalNow.Millisecond);
        RegisterCheats();
        ServerTimeCheck.AddArbiscopeToggle();
        PauseCallback += ApplicationPauseCallback;
        LocalNotification.CancelAllNotification();
    }

    protected override void OnStart() => StartRoutine(BootRoutine());

    protected override void OnQuit()
    {
        EndSession();
        ThemeManager.Instance.UnloadAssetBundles();
    }

    protected override void OnDestroy()
    {
        InputManager.OnBack -= OnBackButton;
        InputManager.Debug.OnDebug -= Arbiscope.ShowFPS;
    }

    private static IEnumerator<Wait> ResetFrameRateAfterLoading()
    {
        yield return Wait.Until(() => LoadingService.Instance?.IsComplete != false);
        Arbiscope.FPSReset();
    }

    private IEnumerator<Wait> BootRoutine()
    {
        while (AssetBundleManager.Instance == null || AssetBundleManager.Instance.AssetBundleManifestObject == null)
        {
            yield return Wait.NextFrame;
        }

        AssetBundleManager.Instance.logHandler = new ArbiscopeLogHandler();
        AssetBundleManager.Instance.logMode = AssetBundleManager.LogMode.JustErrors;
        SetState(State.Null, forceReapply: true);
        Time.Scale = 1f;
        CameraController.Instance.FocusTransform = Hero.TransformRoot;

        // A request for nothing is answered when all that was asked for before it, the hero's outfit above all, is there.
        CharacterManager.Instance.BootCharacter();
        AssetBundleManager.Instance.LoadAssetAsync(null, null, null, BarrierQueue, _ => EndLoading());

        if (Settings.Instance.FirstPlayedDate < 0)
        {
            Arbiscope.Log($"FirstPlayedDate {Time.UtcNow:t}");
            Settings.Instance.FirstPlayedDate = Time.UtcNow.Ticks;
        }

        // While the clock is in doubt it could be turned back to have everything a second time.
        if (ServerTimeCheck.LocalTimeIsCorrect)
        {
            GameProgress.Instance.BringTimesBack(Time.UtcNow.Ticks);
            MiscData.Instance.BringTimesBack(Time.UtcNow.Ticks);
            Settings.Instance.FirstPlayedDate = Math.Min(Settings.Instance.FirstPlayedDate, Time.UtcNow.Ticks);
        }

        // From its first use on it refills the lives, beginning with those that came due while the game was closed.
        _ = LivesManager.Instance;

        SetState(State.Loading);
        CreateCollectableStores();
        InputManager.OnBack += OnBackButton;
        InputManager.Debug.OnDebug += Arbiscope.ShowFPS;
    }

    private void EndLoading()
    {
        // On a first boot the level may have begun while the outfit was still on its way.
        if (this == null || state != State.Loading)
        {
            return;
        }

        if (!IsLevelTest)
        {
            SetState(State.MainMenu);
        }
        else if (PlayTestLevelsWithCalibration)
        {
            UI.Instance.PlayGame(Track.Day);
        }
        else
        {
            UI.Instance.PlayGameWithoutCalibration(Track.Day);
        }
    }

    private void OnBackButton()
    {
        if (HudIsInFront)
        {
            // A hint that lies over the run must not keep the player from pausing it.
            LevelHUD!.OnBack();
        }
        else if (UIManager.Instance != null && UIManager.Instance.TopPanel is { } panel)
        {
            panel.UnknownReceiver<IBackButtonHandler>(handler => handler.OnBack());
        }
    }

    private void ApplySleepRule(State entered)
    {
        if (entered is State.Loading or State.Calibration or State.Intro or State.LevelGameplay or State.Death or State.Result)
        {
            StopRoutine(m_SleepTimeoutPending);
            Application.SleepTimeout = SleepTimeout.Never;
        }
        else if (m_SleepTimeoutPending is not { IsDone: false })
        {
            m_SleepTimeoutPending = StartRoutine(AllowSleepLater());
        }

        static IEnumerator<Wait> AllowSleepLater()
        {
            yield return Wait.RealSeconds(SleepDelaySeconds);
            Application.SleepTimeout = SleepTimeout.System;
        }
    }
}
