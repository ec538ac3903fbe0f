namespace Zimbler.Level;

// Choosing, loading and unloading the level.
public sealed partial class GeneratedTrackManager
{
    private const float ReconnectSeconds = 5;
    private const float GiveUpSeconds = 2;

    private static readonly string[] s_LevelRoots = [LevelDataBase.Path, "/Decorations", "/Collectables", "/Enemies"];

    private LevelLoadingService? m_LoadLevelService;
    private string m_LoadedScenePath = "";

    /// <summary>What chance has decided for this visit to the level. It holds until a level is chosen again.</summary>
    private int? m_DrawSeed;
    private int m_DrawCount;

    public delegate void LoadCallback();

    public enum LoadState
    {
        Unloaded,
        Loading,
        Loaded,
    }

    public LoadState State { get; private set; }

    public bool LevelLoaded => State == LoadState.Loaded;

    /// <summary>The chosen level. It stays chosen when it is unloaded.</summary>
    public LevelField? CurrentLevelField { get; private set; }

    public LevelMeta? CurrentLevelMeta { get; private set; }

    public bool Day { get; private set; }

    /// <summary>The load that is running, if any.</summary>
    public LoadingService? LoadLevelService => m_LoadLevelService;

    public static void BroadcastReturnToPool(string path)
    {
        SceneObject? root = SceneObject.Find(path);
        if (root != null)
        {
            root.BroadcastMessage("ReturnToPool");
        }
    }

    /// <summary>Chooses the level to load next.</summary>
    public void SetLevelScene(LevelField? level)
    {
        if (level == null)
        {
            return;
        }

        m_DrawSeed = null;
        CurrentLevelField = level;
        CurrentLevelMeta = level.Meta;
        if (GameController.Instance != null)
        {
            GameController.Instance.CurrentLevelField = level;
        }
    }

    /// <summary>Draws from 0 to one less than <paramref name="count"/>, and the same again when the level is loaded anew after a fall.</summary>
    public int Draw(int count)
    {
        m_DrawSeed ??= Chance.Range(0, int.MaxValue);
        return Math.Min(QzRandom.RandomRange(m_DrawCount++, 0, m_DrawSeed.Value, 0, count), count - 1);
    }

    /// <summary>Loads the chosen level with its theme and light. The callback runs just before it counts as loaded.</summary>
    public void StartGeneratedTrack(bool day, LoadCallback? callback)
    {
        if (CurrentLevelField is not { } level || CurrentLevelMeta is not { } meta)
        {
            Logger.Error("[GeneratedTrackManager] No level has been chosen");
            return;
        }

        if (State != LoadState.Unloaded)
        {
            Logger.Warning("Attempting to load level when a level is already loaded, or loading. Stopping load");
            return;
        }

        State = LoadState.Loading;
        m_DrawCount = 0;
        if (PlayerController.Instance != null)
        {
            PlayerController.Instance.SetPositionAndOrientation(Vector3.UnitY);

            // A run that was given up has left those of its level.
            PlayerController.Instance.ResetFinishPointsPosition();
        }

        BeginLoad(level, meta, callback);
        ThemeManager.Instance.LoadTheme(meta.ThemeName);
        Day = day;
        StandardShaderSettings? lighting = day ? meta.LightingDay : meta.LightingNight;
        if (lighting != null && StandardShaderController.Instance != null)
        {
            StandardShaderController.Instance.Settings = lighting;
        }
    }

    /// <summary>Unloads the level, or gives up loading it.</summary>
    public void EndGeneratedTrack()
    {
        if (State == LoadState.Loading)
        {
            m_LoadLevelService?.Abandon();
        }
        else if (State == LoadState.Loaded)
        {
            if (PaintManager.Instance != null)
            {
                PaintManager.Instance.CLearAll();
            }

            // The light of a glow-worm, and its hum, would else come along.
            QzPickupManager.Current?.ClearPickups();

            // What enemies have dropped would else be paid in the next run.
            CollectablesGO?.Transform.DestroyChildren();
            Array.ForEach(s_LevelRoots, BroadcastReturnToPool);
            Scenes.Unload(m_LoadedScenePath);
        }

        m_RowDataStore.Clear();
        m_LoadLevelService = null;
        State = LoadState.Unloaded;
    }

    private void BeginLoad(LevelField level, LevelMeta meta, LoadCallback? callback)
    {
        GameConfigurationData configuration = GameConfigurationData.Instance;
        LevelBundleData? replacement = configuration.ABLevelTestOn.Value ? configuration.GetBundleData(meta.Name) : null;
        LevelLoadingService load = LevelLoadingService.LoadLevel(
            level, replacement != null, replacement?.bundleName ?? "", replacement?.path ?? "");
        void Retry() => BeginLoad(level, meta, callback);

        m_LoadLevelService = load;
        load.OnComplete += () => FinishLoad(load, callback);
        load.OnError += () => OfferRetry(load, LocalisationEnum.Level_Load_Failed, Retry);
        StartRoutine(HandleInternetConnection(load, Retry));
    }

    private void FinishLoad(LevelLoadingService load, LoadCallback? callback)
    {
        m_LoadedScenePath = load.ScenePath;
        callback?.Invoke();

        // The callback may have ended the track.
        if (m_LoadLevelService == load)
        {
            State = LoadState.Loaded;
            m_LoadLevelService = null;
        }
    }

    private IEnumerator<Wait> HandleInternetConnection(LevelLoadingService load, Action retry)
    {
        for (float elapsed = 0; !load.IsComplete && !load.IsAbandoned; elapsed += Time.UnscaledDeltaTime)
        {
            if (elapsed > ReconnectSeconds && Application.Reachability == Reachability.None)
            {
                if (MetricsConnectionController.Instance != null)
                {
                    MetricsConnectionController.Instance.SendLostConnectionLocal("Track Manager ");
                }

                OfferRetry(load, LocalisationEnum.No_Connection, retry);
            }

            yield return Wait.NextFrame;
        }
    }

    private void OfferRetry(LevelLoadingService load, LocalisationEnum reason, Action retry)
    {
        load.Abandon();
        m_RowDataStore.Clear();
        if (GameController.Instance != null)
        {
            GameController.Instance.UncoverStoppedLoad();
        }

        ConnectionPopup? popup = UIManager.Instance.Push<ConnectionPopup>();
        if (popup == null)
        {
            ReturnToShip();
            return;
        }

        popup.InitialSetup(
            LocalisationManager.Instance.GetLocalisation(reason),
            () =>
            {
                if (m_LoadLevelService == load)
                {
                    retry();
                }
            },
            ReturnToShip);
    }

    private void ReturnToShip()
    {
        UIManager.Instance.ClearStack();
        Preferences.SetInt("GoPlanet", 0);
        PlayerController.Instance.ReturnToMenu();
        Invoke(nameof(CancelLoading), GiveUpSeconds);
    }

    [Callable]
    private void CancelLoading()
    {
        BoostManager.Instance.TurnOffAllBoosts();
        LevelSummaryManager.Instance.EndLevel();
    }
}
