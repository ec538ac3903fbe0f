namespace Zimbler.Player;

/// <summary>
/// The hero. He runs and jumps by himself: every landing starts the arc to the next row, and the player only steers.
/// This file holds his state and his frame; the files beside it hold one concern each.
/// </summary>
public sealed partial class PlayerController : QzEndlessRunnerBase<PlayerController, ZimbleControlSettings>
{
    /// <summary>The speed for which the animations were made.</summary>
    public const float m_BASE_VELOCITY = 23f;

    private const float SubStep = 0.016666668f;

    [Authored] private Curve m_SlowCurve = new();
    [Authored] private Transform? m_BoostEffectsRoot;

    private eState m_State;
    private ScoreAwarder m_ScoreAwarder = null!;
    private ProjectileCannon m_Cannon = null!;
    private float m_SlowDownTime;
    private float m_SlowDownDelta;
    private float m_TimeSinceLevelBegan;
    private bool m_ResetFPSCounterOnDeath;

    /// <summary>The share of the frame that the running sub-step stands for.</summary>
    private float m_DeltaTimeMod = 1f;

    public enum eState
    {
        Stopped,
        Running,
        Damaged,
        LevelComplete,
        Finish,
    }

    public eState PlayerState => m_State;

    public bool GameRunning => m_State == eState.Running;

    /// <summary>Not so in the intro of a restart, where he is ready to run but stands.</summary>
    public bool InPlay => GameRunning && Game.state == GameController.State.LevelGameplay;

    public LevelType LevelType { get; private set; }

    public ScoreManager ScoreManager { get; private set; } = null!;

    /// <summary>The length of the current sub-step in seconds.</summary>
    public float PlayerDeltaTime => Time.DeltaTime * m_DeltaTimeMod;

    public float CurrentVelocityOffset => m_CurrentVelocity / m_BASE_VELOCITY;

    public Vector3 PlayerMovementVector => new Vector3(0f, 0f, m_CurrentVelocity).Normalised();

    public float GameMinVelocity
    {
        get => m_MinVelocity;
        set => m_MinVelocity = value;
    }

    /// <summary>Real seconds of slow motion left. Setting it starts the slow motion.</summary>
    public float SlowDownTime
    {
        get => m_SlowDownTime;
        set
        {
            m_SlowDownTime = value;
            m_SlowDownDelta = 1f / value;
        }
    }

    // The hero is loaded together with these and never runs without them.
    private static GameController Game => GameController.Instance;

    private static GeneratedTrackManager Track => GeneratedTrackManager.Instance;

    private static CameraController Cameras => CameraController.Instance;

    public void SetVelocityFromMultiplier() => m_CurrentVelocity = m_MinVelocity * ScoreManager.SpeedScalar;

    /// <summary>Answers false, and does nothing, when the hero is in that state already.</summary>
    public bool SetState(eState state)
    {
        if (state == m_State)
        {
            return false;
        }

        EndState(m_State);
        m_State = state;
        ClearControlStates();
        BeginState(state);
        if (state == eState.Finish)
        {
            UIManager.Instance.ClearStack();
        }

        return true;
    }

    public void AdvanceCharacter(float distance)
    {
        if (GameRunning && LevelHasRows)
        {
            m_Flight.Advance(distance);
        }

        if (LevelType != LevelType.Boss)
        {
            m_CurrentLanePosition.Z += distance;
        }
    }

    protected override void OnCreate()
    {
        m_Flight = new Flight(m_JumpArcScale);
        m_Hazards = new Hazards(this);
        m_Magnet = new PickupMagnet(this);
        m_PlatformDip = new PlatformDip(m_BounceingPlatformTime, m_BounceingPlatformCurve);
        CreateControlSchemes();
        base.OnCreate();
        m_CurrentControlSettings = m_ControlSettings[0];
        m_Cannon = GetComponentInChildren<ProjectileCannon>()!;
        ScoreManager = GetComponentInChildren<ScoreManager>()!;
        m_ScoreAwarder = GetComponent<ScoreAwarder>()!;
        CreateSkills();
    }

    protected override void OnStart()
    {
        Controls = eControlMethod.DragModified;
        RegisterDebugEntries();
        AnimationPrefix = eAnimationPrefix.FrontEnd;
        CharacterActionCallback += GameActionCallback;
        CharacterActionCallback += AudioActionCallback;
        ControlState = eControlState.Off;
        ListenToTouches();
        UpdateShadow();
        Settings.Instance.OnQualitySettingsChange += UpdateShadow;
        base.OnStart();
    }

    protected override void OnDestroy()
    {
        StopListeningToTouches();
        Settings.Instance.OnQualitySettingsChange -= UpdateShadow;
        base.OnDestroy();
    }

    /// <summary>A long frame is cut into equal steps, so that no cast has to cover more than a sixtieth of a second.</summary>
    protected override void OnFrame()
    {
        m_Keyboard.Update();
        m_Glide.Advance(Time.DeltaTime);
        float length = Time.DeltaTime / SubStep;
        int steps = length > 1.05f ? Maths.CeilToInt(length) : 1;
        m_DeltaTimeMod = 1f / steps;
        for (int i = 0; i < steps; i++)
        {
            InnerUpdate();
        }

        m_DeltaTimeMod = 1f;
    }

    private void InnerUpdate()
    {
        if (GameController.Instance != null && Game.state == GameController.State.LevelGameplay)
        {
            if (GameRunning)
            {
                UpdateRunning();
            }
            else if (m_State == eState.Damaged)
            {
                UpdateDeath();
            }

            m_Hazards.Advance(PlayerDeltaTime);

            // Not in the intro of a restart: he is ready to run, but what lies before him can wait.
            PostInnerUpdate();
        }
    }

    private void PostInnerUpdate()
    {
        if (Time.Scale > 0f && GameRunning)
        {
            UpdateCollisionObstacle();
        }
    }

    private void UpdateRunning()
    {
        if (Time.Scale > 0f)
        {
            UpdateControllerInput();
            AdvanceCharacter(m_CurrentVelocity * PlayerDeltaTime);
            if (LevelHasRows)
            {
                UpdateMotion();
                Steer();
            }
            else if (LevelType == LevelType.Rocket)
            {
                Track.FollowDistance(m_CurrentLanePosition.Z);
            }

            m_TimeSinceLevelBegan += PlayerDeltaTime;
            float speed = m_CurrentVelocity;
            SetVelocityFromMultiplier();
            m_Glide.PullAway(m_CurrentVelocity - speed);
            UpdatePositions();
        }

        UpdateSlowMotion();
        m_PlatformDip.Advance(PlayerDeltaTime);
        UpdateConstantMagnet();
    }

    private void UpdateSlowMotion()
    {
        if (Time.Scale <= 0f || m_SlowDownTime <= 0f)
        {
            return;
        }

        m_SlowDownTime = MathF.Max(0f, m_SlowDownTime - Time.UnscaledDeltaTime * m_DeltaTimeMod);
        Time.Scale = m_SlowDownTime > 0f ? m_SlowCurve.Evaluate(m_SlowDownTime * m_SlowDownDelta) : 1f;
    }

    private void EndSlowMotion()
    {
        // A pause is left to its popup.
        if (m_SlowDownTime > 0f && Time.Scale > 0f)
        {
            Time.Scale = 1f;
        }

        m_SlowDownTime = 0f;
    }

    private void EndState(eState state)
    {
        if (state == eState.Running)
        {
            EndSkills();
            EndSlowMotion();
        }

        if (state == eState.Running && m_BoostEffectsRoot != null)
        {
            BoostManager.Instance.DestroyAllBoosts();
            m_BoostEffectsRoot.SceneObject.SetActive(false);
        }
    }

    private void BeginState(eState state)
    {
        switch (state)
        {
            case eState.Stopped:
                ControlState = eControlState.Off;
                m_CurrentVelocity = m_MinVelocity;
                SetZoneParticles(false);
                SetSwipes(false);
                break;
            case eState.Running:
                BeginRunning();
                break;
            case eState.Damaged:
                BeginDamaged();
                break;
            case eState.LevelComplete:
                EndGame(testNextLevel: true, levelFinished: true);
                break;
            case eState.Finish:
                m_Glide.Coast(m_CurrentVelocity);
                SetZoneParticles(false);
                BoostManager.Instance.TurnOffAllBoosts();
                Game.HideLevelHUDCollectables();
                Game.SaveLevelData();
                break;
        }
    }

    private void BeginRunning()
    {
        // What a held finger did while the hero stood still must not fling him sideways now.
        ControlScheme.Reset();
        SetZoneParticles(true);
        SetSwipes(true);
        foreach (BoostBase boost in BoostManager.Instance.ActiveBoosts)
        {
            QuestManager.Instance.OnBoostActivated(boost);
        }

        if (m_BoostEffectsRoot != null)
        {
            BoostManager.Instance.ActivateBoostVisualEffects();
            m_BoostEffectsRoot.SceneObject.SetActive(true);
        }
    }

    private static void SetZoneParticles(bool playing)
    {
        if (ZoneParticlesController.Instance == null)
        {
            return;
        }

        if (playing)
        {
            ZoneParticlesController.Instance.Play();
        }
        else
        {
            ZoneParticlesController.Instance.Stop();
        }
    }

    private void RegisterDebugEntries()
    {
        AddEnding("Kill Player", () => KillPlayer(ePlayerDeaths.Generic));
        AddEnding("Finish Level", LevelSummary);
        Arbiscope.AddToggle(-1, "Reset FPS Counter On Death", m_ResetFPSCounterOnDeath, on => m_ResetFPSCounterOnDeath = on);
        Arbiscope.AddToggle(-1, "Tilt", false, on => Controls = on ? eControlMethod.Tilt : eControlMethod.DragModified);
        DebugMovementSwitchUI.AddVariable(0, "Min Velocity", m_MinVelocity, 0.01f, 30f, value => m_MinVelocity = value, 0.5f);
        DebugMovementSwitchUI.AddVariable(0, "Max Velocity", m_MaxVelocity, 30f, 60f, value => m_MaxVelocity = value, 0.5f);

        // Aboard there is no run to end, and one that has ended cannot end again.
        void AddEnding(string label, Action end) => Arbiscope.AddFunction(-1, label, () =>
        {
            if (GameRunning)
            {
                end();
            }
        });
    }
}
