namespace Zimbler.Hub;

/// <summary>The ship between two levels: its rooms, its crew, its camera and who may use them. It is made anew after every level.</summary>
public sealed partial class ShipHubController : SceneSingleton<ShipHubController>, IValidatable
{
    public const float m_ROOM_HEIGHT = 8.5f;

    private static readonly Log s_Log = Log.Create("Ship");

    [Authored] private SceneObject m_Listener = null!;
    [Authored] private AudioControllerNew.AmbientClip m_ShipMusic = new();
    [Authored] private AudioPoolClip? m_RoomUpgradeFailAudio;
    [Authored] private AudioPoolClip? m_BeanWarpInAudio;

    private List<Planet> m_PlanetsToUnlock = [];
    private List<Sector> m_SectorsToUnlock = [];
    private CurrencyBType? m_CollectedBeanType;

    public static Log Log => s_Log;

    /// <summary>The kind of bean that the last level had.</summary>
    public CurrencyBType? CollectedBeanType => m_CollectedBeanType;

    /// <summary>How many of that kind there were before the new ones; -1 without any.</summary>
    public int BeanThreshold => m_CollectedBeanType == null ? -1 : m_CollectedBeanType.AmountCollected - GameProgress.Instance.BeansCollectedSinceShip;

    public int SectorsToUnlockCount => m_SectorsToUnlock.Count;

    public int PlanetsToUnlockCount => m_PlanetsToUnlock.Count;

    public bool BuildSectorToUnlockList() => (m_SectorsToUnlock = LevelManager.Instance.GetSectorsToUnlock()).Count > 0;

    public bool BuildPlanetToUnlockList() => (m_PlanetsToUnlock = LevelManager.Instance.GetPlanetsToUnlock()).Count > 0;

    public Sector? GetSectorToUnlockByIndex(int index) => m_SectorsToUnlock.ElementAtOrDefault(index);

    public Planet? GetPlanetToUnlockByIndex(int index) => m_PlanetsToUnlock.ElementAtOrDefault(index);

    public void PlayCannotAffordAudio() => m_RoomUpgradeFailAudio?.PlayClip();

    public void PlayBeanWarpInAudio() => m_BeanWarpInAudio?.PlayClip();

    /// <summary>The right music is not begun again: the events graph asks every half minute.</summary>
    public void StartShipMusic()
    {
        AudioControllerNew.AmbientClip music =
            EventManager.Instance != null && EventManager.Instance.GetEventShipMusic(out AudioControllerNew.AmbientClip offer) ? offer : m_ShipMusic;
        if (AudioControllerNew.Instance.CurrentMusic != music.m_Clip)
        {
            AudioControllerNew.Instance.PlayMusic(music);
        }
    }

    // Nothing is seen or heard yet: the ship loads while a level's summary still plays. That begins in StartShipHUD.
    protected override void OnCreate()
    {
        base.OnCreate();
        if (!GameProgress.Instance.HasPlayedFirstLevel)
        {
            GameController.Instance.PlayerOnShip = false;
        }

        string beanType = GameProgress.Instance.BeanTypeLastCollected;
        m_CollectedBeanType = string.IsNullOrEmpty(beanType) ? null : CurrencyBTable.CurrencyBType(beanType);
        m_TouchControls = m_ShipCamera.GetComponent<ShipTouchControls>()!;
        InitializeRooms();
        LevelManager.Instance.SetCurrencyCollected();
        SetZimbleBeansSpent();
        foreach (ShipRoomBase room in Rooms)
        {
            room.SetupBeans();
        }

        BuildSectorToUnlockList();
        CurrentStatesController = StatesController.Ship;
        KestraneSaveFile.Instance.Save(false);
    }

    protected override void OnStart()
    {
        UpdateShipHUD();
        if (GetShipRoomByID(m_InitialRooms.FirstOrDefault()) is { } home)
        {
            SettleCrewIn(home);
            Hover(home);
        }

        InputManager.OnClick += OnClick;
        GameController.Instance.ResetArbiscopeFPS();
        ServerTimeCheck.OnTimeReturned += OnServerTimeReturned;
        StartRoutine(PollServerTime());
    }

    protected override void OnFrame()
    {
        if (IsOnScreen)
        {
            SetUpRoomsByDistance();
            CheckRoomState();
            CheckEventRoomPan();
            foreach (ShipRoomBase room in Rooms)
            {
                room.RefreshUpgradeMarkers();
            }
        }
    }

    protected override void OnDestroy()
    {
        InputManager.OnClick -= OnClick;
        ServerTimeCheck.OnTimeReturned -= OnServerTimeReturned;
    }
}
