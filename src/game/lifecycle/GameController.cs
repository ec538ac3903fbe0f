namespace Zimbler.Lifecycle;

/// <summary>The game's state machine, and the owner of all that lives from the start of a level to the return to the ship.</summary>
public sealed partial class GameController : SceneSingleton<GameController>
{
    /// <summary>Boots straight into the level that is chosen on the track manager.</summary>
    [Authored] private bool m_LevelTest;

    /// <summary>One entry for each planet, in their order in the solar system.</summary>
    [Authored] private AudioControllerNew.AmbientClip[] m_LevelMusic = [];
    [Authored] private LevelDefinition m_enableSagaSystem;
    [Authored] private LevelDefinition m_enableDeath;
    [Authored] private eIntroType m_IntroType;

    private bool m_IsRunActive;
    private float m_TimeToCompleteLevel;
    private float m_RunMinFrameTime;
    private float m_RunMaxFrameTime;
    private int m_RunFrameCount;
    private int m_LevelsStartedInCurrentSession;

    /// <summary>Despite its name it counts the runs that got past their intro, as the analytics expect.</summary>
    private int m_LevelsCompletedInCurrentSession;

    public delegate void StateChange(State from, State to);

    public delegate void EndlessStart(ThemeAsset? theme);

    public delegate void backButtonDelegate();

    public event StateChange? OnWillExitState;

    public event StateChange? OnDidExitState;

    public event StateChange? OnWillBeginState;

    public event StateChange? OnDidBeginState;

#pragma warning disable CS0067 // Listeners subscribe to these two, but no road of the game raises them.
    public event EndlessStart? OnRunWillStart;

    public event Action? OnRunWillEnd;
#pragma warning restore CS0067

    public event Action? OnRunWillReset;

    /// <summary>A level scene is ready for play: after the first load, and after each rebuild that follows a death.</summary>
    public event Action? OnLevelLoaded;

    /// <summary>The names are reported to the analytics as they stand.</summary>
    public enum State
    {
        Null,
        Loading,
        CloudSyncing,
        MainMenu,
        Calibration,
        CalibrationNoLives,
        Intro,
        LevelGameplay,
        Death,
        Prompt,
        Outro,
        Result,
        ExitGame,
    }

    public enum eIntroType
    {
        None,
        Transporter,
        RocketPack,
    }

    public State state { get; private set; }

    /// <summary>Unscaled seconds since the state began.</summary>
    public float gameStateAge { get; private set; }

    public bool IsLevelTest => m_LevelTest;

    [Authored] public bool PlayTestLevelsWithCalibration { get; set; }

    public bool IsRunActive => m_IsRunActive;

    public TimeSlower? TimeSlower { get; set; }

    public backButtonDelegate? BackButtonFN { get; set; }

    public WindType CurrentWindType { get; private set; }

    /// <summary>The live event whose level is being played.</summary>
    public EventID EventLevel { get; set; }

    public LevelField? CurrentLevelField { get; set; }

    /// <summary>Whether levels have missions and stars yet.</summary>
    public bool SagaEnable => WasPlayed(m_enableSagaSystem);

    /// <summary>Whether a death costs a life yet.</summary>
    public bool DeathEnable => WasPlayed(m_enableDeath);

    public bool ReachedSpaceship => LevelManager.Instance[0].PersistentData.ReachedSpaceship;

    public bool PlayerOnShip
    {
        get => GameProgress.Instance.PlayerOnShip == 1;
        set => GameProgress.Instance.PlayerOnShip = value ? 1 : 0;
    }

    private static PlayerController Hero => PlayerController.Instance;

    private static GeneratedTrackManager Track => GeneratedTrackManager.Instance;

    /// <summary>Whether that level of the first solar system has been played.</summary>
    public bool CheckComplete(int planet, int sector, int level) => WasPlayed(new LevelDefinition(0, planet, sector, level));

    public void SetState(State next, bool forceReapply = false)
    {
        if (next != state || forceReapply)
        {
            EndState(state, next);
            BeginState(next);
        }
    }

    public void MainMenu(bool forceReapply) => SetState(State.MainMenu, forceReapply);

    public void Prompt() => SetState(State.Prompt);

    public void GameOutro() => SetState(State.Outro);

    public void Death() => SetState(State.Death);

    public void Result() => SetState(State.Result);

    public void SaveMeResume() => SetState(State.LevelGameplay);

    public void AfterLevelLoaded() => OnLevelLoaded?.Invoke();

    /// <summary>Its tune fades: the beam has one of its own, and a restart begins it anew.</summary>
    public void RunEnd()
    {
        m_IsRunActive = false;
        AudioControllerNew.Instance.PlayMusic(default);
    }

    protected override void OnFrame()
    {
        gameStateAge += Time.UnscaledDeltaTime;
        if (Time.Scale <= 0f)
        {
            return;
        }

        PauseIfUnattended();
        if (state == State.ExitGame && m_PendingGameExitDelegates <= 0)
        {
            CompleteExit();
        }

        if (state == State.LevelGameplay)
        {
            m_TimeToCompleteLevel += Time.DeltaTime;
            m_RunMinFrameTime = MathF.Min(m_RunMinFrameTime, Time.DeltaTime);
            m_RunMaxFrameTime = MathF.Max(m_RunMaxFrameTime, Time.DeltaTime);
            m_RunFrameCount++;
        }
    }

    private static bool WasPlayed(LevelDefinition level) => level.FindLevel(LevelManager.Instance) is { PersistentData.LevelPlayed: true };

    private void EndState(State ending, State next)
    {
        OnWillExitState?.Invoke(ending, next);

        // An intro that is given up, for home or for a restart, has no track to run on.
        if (ending == State.Intro && m_IsRunActive)
        {
            Hero.StartRunning();
            ResetBankedStrip();
        }

        OnDidExitState?.Invoke(ending, next);
    }

    private void BeginState(State next)
    {
        OnWillBeginState?.Invoke(state, next);
        State previous = state;
        state = next;
        gameStateAge = 0f;
        BackButtonFN = null;
        switch (next)
        {
            case State.MainMenu: EnterMainMenu(); break;
            case State.Calibration or State.CalibrationNoLives: EnterCalibration(next); break;
            case State.Intro: EnterIntro(); break;
            case State.LevelGameplay: EnterGameplay(); break;
            case State.Death or State.Result: QzPickupManager.Current?.ClearPickups(); break;
            case State.Outro: AudioControllerNew.Instance.StopMusic(); break;
            case State.ExitGame: EnterExitGame(); break;
        }

        ApplySleepRule(next);
        OnDidBeginState?.Invoke(previous, next);
    }

    private void EnterMainMenu()
    {
        CurrentWindType = WindType.Space;
        EventLevel = EventID.None;
        OnRunWillReset?.Invoke();
        Hero.ResetCamera();
        Hero.ResetDistance();
        Hero.SetVelocityFromMultiplier();
        MusicBehaviour.QueueNothing();
    }

    private AudioControllerNew.AmbientClip MusicOfLevel
    {
        get
        {
            int planet = CurrentLevelField?.Sector.Planet.Index ?? 0;
            return EventManager.Instance.GetEventLevelMusic(EventLevel, out AudioControllerNew.AmbientClip eventMusic) ? eventMusic
                : m_LevelMusic.Length > 0 ? m_LevelMusic[planet < m_LevelMusic.Length ? planet : 0]
                : default;
        }
    }

    private void EnterGameplay()
    {
        if (SwipeInterpreter.Instance != null)
        {
            SwipeInterpreter.Instance.InputController.Reset();
        }

        m_TimeToCompleteLevel = 0f;
        m_RunMinFrameTime = m_RunMaxFrameTime = Time.DeltaTime;
        m_RunFrameCount = 0;
        m_LevelsCompletedInCurrentSession++;

        if (MusicOfLevel is { IsValid: true } music)
        {
            AudioControllerNew.Instance.PlayMusic(music);
        }
    }
}
