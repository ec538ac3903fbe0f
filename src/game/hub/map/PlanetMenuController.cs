/*
 * Builds one globe for each planet of the current system and shows them through the map's own
 * camera while the map is open. StartUp waits for the level manager, spawns the globes, restores
 * the saved place and then sets Initialised. A NavigationHUD opens the map with Begin, which needs
 * those globes; End closes it. The place is held as three indices for system, planet and sector,
 * which address both the level data and the globes. Begin refreshes globes and panel, moves to a
 * view and tries an unlock if asked; only after that does it listen for clicks and call back.
 */
namespace Zimbler.Hub;

/// <summary>The galaxy map: the planets of one system, seen through a camera of its own, from which a level is chosen.</summary>
public sealed partial class PlanetMenuController : SceneSingleton<PlanetMenuController>
{
    private static readonly Log s_Log = Log.Create("PlanetNavigation");

    /// <summary>
    /// One globe for each planet, in the order of the system, so that m_CurrentPlanet indexes both
    /// this list and the data. Replacements must keep their index.
    /// </summary>
    private readonly List<PlanetInstance> m_Planets = [];

    [Authored] private StandardShaderSettings m_ShaderSettings = null!;
    [Authored] private Camera m_PlanetMenuCamera = null!;
    [Authored] private AudioSource m_AmbientAudioSource = null!;
    [Authored] private AudioControllerNew.AmbientClip m_Music = new();
    [Authored] private AudioPoolClip m_CounterAudio = new();
    [Authored] private SceneObject m_WarpHoleTemplate = null!;
    [Authored] private SceneObject[] m_DecorationTemplates = [];
    /// <summary>
    /// The step from one slot to the next, in the space of the system object. Decorations are also
    /// turned so that their up axis points along it.
    /// </summary>
    [Authored] private Vector3 m_PlanetOffset;
    [Authored] private LevelCounter m_LevelCounter = null!;
    [Authored] private SectorCounter m_SectorCounter = null!;
    [Authored] private Label[] m_CounterNumbers = [];

    private NavigationHUD? m_NavigationHudPanel;
    private SceneObject m_SystemObject = null!;
    private AudioSource m_AudioSource = null!;
    private int m_CurrentSystem;
    private int m_CurrentPlanet;
    private int m_CurrentSector;
    private bool m_ControlsDisabled;

    /// <summary>
    /// Set once the saved place is restored, but before the wishes of the last level are granted,
    /// so those may still be running when this turns true.
    /// </summary>
    public bool Initialised { get; private set; }

    public bool IsOpen => m_PlanetMenuCamera.IsActiveAndEnabled;

    public bool ForceNoInfo { get; private set; }

    /// <summary>
    /// Uses the three indices without limiting them, so whoever sets a planet or sector must keep
    /// it in range.
    /// </summary>
    public Sector CurrentSector => Galaxy[m_CurrentSystem][m_CurrentPlanet][m_CurrentSector];

    public LevelCounter LevelCounter => m_LevelCounter;

    public SectorCounter SectorCounter => m_SectorCounter;

    public AudioPoolClip CounterAudio => m_CounterAudio;

    public Camera PlanetMenuCamera => m_PlanetMenuCamera;

    private static LevelManager Galaxy => LevelManager.Instance;

    private static ShipHubController Hub => ShipHubController.Instance;

    private Transform Eye => m_PlanetMenuCamera.Transform;

    /// <summary>
    /// Limits the index only from above: with 4 globes, index 6 gives globe 3. The list must
    /// already be filled.
    /// </summary>
    private PlanetInstance ShownPlanet => m_Planets[Math.Min(m_CurrentPlanet, m_Planets.Count - 1)];

    private SectorInstance? ShownSector => ShownPlanet.GetSector(m_CurrentSector);

    /// <summary>Null before the first opening.</summary>
    private NavigationHUD? Panel => m_NavigationHudPanel != null ? m_NavigationHudPanel : null;

    /// <summary>
    /// This and the two setters below only store the place. Neither the camera nor the panel
    /// follows until something else asks them to.
    /// </summary>
    public void SetPlanetAndSector(int planet, int sector) => (m_CurrentPlanet, m_CurrentSector) = (planet, sector);

    public void SetPlanet(int planet) => m_CurrentPlanet = planet;

    public void SetSector(int sector) => m_CurrentSector = sector;

    public PlanetInstance? GetCurrentPlanetInstance(int index) => m_Planets.ElementAtOrDefault(index);

    public int GetPlanetAmount() => m_Planets.Count;

    /// <summary>The last template also serves every higher index.</summary>
    public Label CounterNumber(int index) => m_CounterNumbers[Math.Min(index, m_CounterNumbers.Length - 1)];

    public void SetForceNoInfo(bool force)
    {
        ForceNoInfo = force;
        Panel?.DoNoInfo();
    }

    public void SetUIInput(bool allowed) => Panel?.SetUIInput(allowed);

    /// <summary>
    /// When the map is closed or has no panel there is no icon to click, so the callback runs at
    /// once and the caller is not left waiting.
    /// </summary>
    public void WaitForQuestIconClick(bool showQuestsOnPress, Action? callback)
    {
        if (IsOpen && Panel is { } panel)
        {
            panel.WaitForQuestIconClick(showQuestsOnPress, callback);
        }
        else
        {
            callback?.Invoke();
        }
    }

    public void ShowXPReward(int startAmount, int amountToAdd, int startLevel, Action? callback) =>
        Panel?.ShowXPReward(startAmount, amountToAdd, startLevel, callback);

    /// <summary>Only <see cref="NavigationHUD.InitialSetup"/> calls this.</summary>
    public void Begin(NavigationHUD panel, bool attemptSectorUnlock, View startingView, Action? callback)
    {
        TakeOverFromShip();

        // The panel comes without a card, also when it is pushed anew over an open map.
        Deselect();
        // Stored before UpdateNavigationHUD, which writes through Panel and would otherwise fill
        // the previous panel or none at all.
        m_NavigationHudPanel = panel;
        SwitchCamera(true);
        // Comes before the panel and the focus calls, because they use ShownPlanet and a stale
        // globe is destroyed here.
        RebuildStaleGlobes();
        UpdateNavigationHUD();
        m_AmbientAudioSource.Play();
        AudioControllerNew.Instance.PlayMusic(m_Music);
        FocusOnPlanet(ShownPlanet);
        FocusOnSector(m_CurrentPlanet, m_CurrentSector);
        StandardShaderController.Instance.Settings = m_ShaderSettings;
        CheckScetorComplete();
        GameController.Instance.ResetArbiscopeFPS();

        // Falls back to what is unlocked. A locked planet gives Galaxy whatever was asked; asking
        // for Sector on an unlocked planet with a locked sector gives Planet; otherwise the wish
        // stands.
        AnnounceOpening(!CurrentSector.Planet.PersistentData.PlanetUnlocked ? View.Galaxy
            : startingView == View.Sector && !CurrentSector.PersistentData.SectorUnlocked ? View.Planet
            : startingView);
        MoveToView(() =>
        {
            // The tests run from left to right, so the unlock list is built only if an unlock was
            // asked for and is possible. A room that is ready to unlock holds the sector back.
            // Either branch ends in HandOver, so the caller hears back both ways.
            if (attemptSectorUnlock && CanUnlock && Hub.BuildSectorToUnlockList() && !Hub.ReadyToUnlockRoom())
            {
                CheckAndUnlockSector(HandOver);
            }
            else
            {
                HandOver();
            }
        });

        void HandOver()
        {
            // Unlocks open the map again and again without closing it.
            InputManager.OnClick -= OnClick;
            InputManager.OnClick += OnClick;
            callback?.Invoke();
        }
    }

    /// <summary>View, place and panel are kept for the next opening, unless a prize was fetched here while a newer sector was unfinished.</summary>
    public void End()
    {
        Deselect();
        LeadOn();

        // The way out has put it up, and the next opening may lead straight to the levels.
        foreach (SectorInstance sector in AllSectors)
        {
            sector.HideStarBar();
        }

        InputManager.OnClick -= OnClick;
        SwitchCamera(false);
        SwipeInterpreter.Instance.Reset();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        // The camera stays off until the first Begin, which also keeps IsOpen false.
        m_PlanetMenuCamera.Enabled = false;
        m_PlanetMenuCamera.SceneObject.SetActive(false);
        m_AudioSource = GetComponent<AudioSource>()!;
        ReadWishesOfLastLevel();
    }

    protected override void OnStart() => StartRoutine(StartUp());

    /// <summary>
    /// The map can be destroyed while it is open, without End, and the static event would then keep
    /// calling a dead object.
    /// </summary>
    protected override void OnDestroy() => InputManager.OnClick -= OnClick;

    private static void TakeOverFromShip()
    {
        Hub.PreventTouchInput();
        Hub.ShipCamera.SceneObject.SetActive(false);
    }

    /// <summary>
    /// The order matters: the planet can be limited only once the globes exist, and the sector only
    /// once the planet is known. A saved planet of 7 in a system of 4 becomes 3.
    /// </summary>
    private IEnumerator<Wait> StartUp()
    {
        while (!Galaxy.IsInitialized)
        {
            yield return Wait.NextFrame;
        }

        GameProgress saved = GameProgress.Instance;
        m_CurrentSystem = Maths.Clamp(saved.CurrentSystem.Value, 0, Galaxy.Length - 1);
        SpawnPlanet();
        s_Log.Write($"<b>current planet:  {saved.CurrentPlanet.Value}");
        m_CurrentPlanet = Maths.Clamp(saved.CurrentPlanet.Value, 0, m_Planets.Count - 1);
        s_Log.Write($"<b>current sector:  {saved.CurrentSector.Value}");
        m_CurrentSector = Maths.Clamp(saved.CurrentSector.Value, 0, ShownPlanet.SectorCount - 1);
        Initialised = true;
        // Turns each globe to its first sector. Begin later turns the current one to the current
        // sector.
        for (int planet = 0; planet < m_Planets.Count; planet++)
        {
            FocusOnSector(planet, 0);
        }

        if (TakesOver)
        {
            yield return Wait.For(GrantWishesOfLastLevel());
        }
    }

    /// <summary>The wind of space sits on the camera, and comes and goes with it.</summary>
    private void SwitchCamera(bool on)
    {
        // IsOpen needs both the object active and the camera enabled, so the two are switched
        // together, and swiping with them.
        m_PlanetMenuCamera.SceneObject.SetActive(on);
        m_PlanetMenuCamera.Enabled = on;
        SwipeInterpreter.Instance.SwipeActive = on;
    }

    /// <summary>
    /// Planets take slots 0 and up, and warp holes take the slots beyond the ends where a
    /// neighbouring system exists. In a middle system of 4 planets they stand at -1 and 4; the
    /// first system has none before it, the last none after it.
    /// </summary>
    private void SpawnPlanet()
    {
        Transform.DestroyChildren();
        m_Planets.Clear();
        SolarSystem system = Galaxy[m_CurrentSystem];
        m_SystemObject = new SceneObject($"{system}");
        m_SystemObject.Transform.SetParent(Transform, keepWorldPose: false);
        if (m_CurrentSystem > 0)
        {
            Place(m_WarpHoleTemplate, -1);
        }

        foreach (Planet planet in system)
        {
            m_Planets.Add(Build(planet));
            SceneObject decoration = Place(m_DecorationTemplates[Chance.Range(0, m_DecorationTemplates.Length)], planet.Index);
            decoration.Transform.Rotation = Rotations.FromTo(Vector3.UnitY, m_PlanetOffset);
        }

        if (m_CurrentSystem < Galaxy.Length - 1)
        {
            Place(m_WarpHoleTemplate, system.Length);
        }
    }

    private PlanetInstance Build(Planet planet)
    {
        // The look is fixed when the globe is built. An unlock does not change it, which is why
        // RebuildStaleGlobes compares and builds anew.
        SceneObject template = (planet.PersistentData.PlanetUnlocked ? planet.PlanetInstance : planet.PlanetLockedInstance)!;
        PlanetInstance instance = Place(template, planet.Index).GetComponent<PlanetInstance>()!;
        instance.Init(planet);
        return instance;
    }

    /// <summary>For planets that were locked or unlocked behind the map's back.</summary>
    private void RebuildStaleGlobes()
    {
        for (int i = 0; i < m_Planets.Count; i++)
        {
            if (m_Planets[i] is var globe && globe.WasBuiltUnlocked != globe.Data.PersistentData.PlanetUnlocked)
            {
                // Replaced in place, so the indices of the other planets hold. The decoration at
                // the slot is left standing.
                m_Planets[i] = Build(globe.Data);
                globe.SceneObject.Destroy();
            }
        }
    }

    /// <summary>
    /// Slots may be negative: -1 lies one step before the first planet.
    /// </summary>
    private Vector3 PositionOf(int slot) => m_SystemObject.Transform.TransformPoint(m_PlanetOffset * slot);

    private SceneObject Place(SceneObject template, int slot) => template.Copy(PositionOf(slot), Quaternion.Identity, m_SystemObject.Transform);

    /// <summary>
    /// A locked planet shows unknown values. An unlocked one without a sector at the current index
    /// leaves the panel as it was.
    /// </summary>
    private void UpdateNavigationHUD()
    {
        if (!ShownPlanet.Data.PersistentData.PlanetUnlocked)
        {
            Panel?.PlanetLockedUI();
        }
        else if (ShownSector is { } sector)
        {
            Panel?.PlanetUnlockedUI(ShownPlanet, sector);
        }
    }

    private void CheckScetorComplete()
    {
        foreach (SectorInstance sector in AllSectors)
        {
            if (sector.Data.LevelsComplete == sector.Data.LevelsInSector)
            {
                sector.SetSectorCounterToComplete();
            }
        }
    }

    private void DisableControls(bool disabled)
    {
        // The flag is kept here as well as on the panel, so it also holds when there is no panel
        // yet.
        m_ControlsDisabled = disabled;
        Panel?.DisableAllInput(disabled);
    }
}
