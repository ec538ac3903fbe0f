namespace Zimbler.Player;

// From a loaded level to the first jump: NewGame, StartIntro, StartRunning.
public sealed partial class PlayerController
{
    private const string LevelDataPath = "/Level Data";
    private const float TransporterIntroSeconds = 2.33f;
    private const float JetpackIntroSeconds = 4.3f;

    [Authored] private Vector3 m_TransporterIntroCameraPos;
    [Authored] private Vector3 m_JetpackIntroCameraPos;

    /// <summary>Swings the intro camera round the pivot, from the hero's face to his back.</summary>
    [Authored] private ClipPlayer? m_IntroCameraMove;

    private Vector3 m_CheckpointStartPos;
    private float m_TimeAtCheckpoint;
    private bool m_MenuAutomatically;

    public bool CheckpointActive { get; private set; }

    public bool TargetingActive { get; set; }

    public int StarSpecks { get; set; }

    /// <summary>Sends a message to an object found by its path and to everything below it.</summary>
    public static void BroadcastObject(string path, string message)
    {
        SceneObject? root = SceneObject.Find(path);
        if (root != null)
        {
            root.BroadcastMessage(message);
        }
    }

    public static void BroadcastGroup(string message)
    {
        BroadcastObject("/Enemies", message);
        BroadcastObject("/Collectables", message);
        BroadcastObject("/Decorations", message);
        BroadcastObject(LevelDataPath, message);
    }

    public static void ResetBroadcast()
    {
        BroadcastGroup("ResetFollowObject");
        BroadcastGroup("ResetObject");
        BroadcastGroup("ResetTriggers");
    }

    /// <summary>Prepares a run of the level that is loaded.</summary>
    public void NewGame()
    {
        TargetingActive = true;
        ResetDistance();
        UndoDeathEffects();
        SceneObject? level = SceneObject.Find(LevelDataPath);
        if (level != null)
        {
            EnterLevel(level.GetComponent<LevelDataBase>());
            if (Game.IsLevelTest)
            {
                ResetCamera();
            }

            ResetBroadcast();
        }
        else
        {
            SetPositionAndOrientation(Vector3.UnitY);
            m_CameraPivot.Position = m_TransporterIntroCameraPos;
        }

        m_Hazards.BeginRun(BoostManager.Active<Shield>()?.ShieldCount ?? 0);
        StarSpecks = 0;
        CheckpointActive = false;
        m_TimeSinceLevelBegan = m_TimeAtCheckpoint = 0f;
        m_CurrentVelocity = m_MinVelocity;
        NotifyActionChanged(eAction.StartLevel);
    }

    public void StartIntro(bool useTeleporter)
    {
        bool boss = LevelType == LevelType.Boss;
        bool teleporter = boss || useTeleporter;
        if (!boss)
        {
            m_CameraPivot.Position = m_CheckpointStartPos + (teleporter ? m_TransporterIntroCameraPos : m_JetpackIntroCameraPos);
        }

        if (m_IntroCameraMove != null)
        {
            m_IntroCameraMove.Stop();
            m_IntroCameraMove.Play();
        }

        PlayAnimationInstant(teleporter ? "Intro" : "IntroLevel");
        if (boss && Transporter.Instance != null)
        {
            Transporter.Instance.ActivateBossTransporter(false);
        }
        else if (teleporter && Transporter.Instance != null)
        {
            Transporter.Instance.ActivateTransporter(false);
        }

        CancelInvoke(nameof(Invoke_PostIntro));
        Invoke(nameof(Invoke_PostIntro), teleporter ? TransporterIntroSeconds : JetpackIntroSeconds);
        AnimationPrefix = eAnimationPrefix.OnFoot;
    }

    /// <summary>The first jump of a run.</summary>
    public void StartRunning()
    {
        SetState(eState.Running);
        AnimationPrefix = eAnimationPrefix.OnFoot;
        SetOff();

        // Counted from here, as a slow load can keep him waiting long after the intro.
        Invoke(nameof(Invoke_StartGameCamera), 0.5f);
    }

    public void ResestCheckpointToStart()
    {
        SceneObject? level = SceneObject.Find(LevelDataPath);
        if (level != null)
        {
            m_CheckpointStartPos = StartOf(level);
        }

        CheckpointActive = false;
    }

    private static Vector3 StartOf(SceneObject level)
    {
        LevelRoot? root = level.GetComponent<LevelRoot>();
        return root != null ? root.StartPlatform : level.Transform.Position;
    }

    private static PlatformDetails? FindPlatform(string name) =>
        ThemeManager.Instance.GetDetailDescriptorByName(name) as PlatformDetails;

    private static PlatformDetails? StandingPlatform() => FindPlatform(Track.RowCurrentIndex == 0 ? "StartLine" : "Normal");

    /// <summary>From a stand, at the start or after a death.</summary>
    private void SetOff()
    {
        switch (LevelType)
        {
            case LevelType.General:
                ControlState = eControlState.Normal;
                Track.FindRowIndex(CurrentPlayerPosition);
                TakeOff(StandingPlatform());
                break;
            case LevelType.Boss:
                ControlState = eControlState.Off;
                TakeOff(FindPlatform("Boss"));
                PlayAnimationInstant("Stand");
                break;
            case LevelType.Rocket:
                m_Glide.PullAway(m_CurrentVelocity);
                PlayAnimationInstant("Ride");
                break;
        }
    }

    private void TakeOff(PlatformDetails? platform)
    {
        SetJumpPlatform(platform, null);
        m_Glide.PullAway(LevelType == LevelType.General ? m_CurrentVelocity : 0f);
        NotifyActionChanged(eAction.Jump);
    }

    private void EnterLevel(LevelDataBase? level)
    {
        if (level == null)
        {
            return;
        }

        LevelType = level.GetLevelType();
        m_CurrentControlSettings = m_ControlSettings[(int)LevelType];
        Cameras.CameraLevelType = LevelType;
        m_MenuAutomatically = level.MenuAutomatically;
        TakeLevelSpeeds();
        ShowRocket(LevelType == LevelType.Rocket);
        m_CheckpointStartPos = StartOf(level.SceneObject);
        switch (LevelType)
        {
            case LevelType.General:
                m_StopPlayerInput = true;
                SetPositionAndOrientation(m_CheckpointStartPos);
                Track.FindRowIndex(m_CheckpointStartPos);
                break;
            case LevelType.Boss:
                TargetingActive = false;
                EnterArena();
                break;
            case LevelType.Rocket:
                SetPositionAndOrientation(m_CheckpointStartPos);
                m_CameraPivot.Position = m_TransporterIntroCameraPos + m_CheckpointStartPos;
                Track.FindRowIndex(m_CheckpointStartPos);
                break;
        }
    }

    /// <summary>Stands the hero on the rim of a boss's arena, where he cannot be steered.</summary>
    private void EnterArena()
    {
        m_StopPlayerInput = true;
        SceneObject? level = SceneObject.Find(LevelDataPath);
        BossRoot? arena = level != null ? level.GetComponent<BossRoot>() : null;
        if (arena != null)
        {
            SetPositionAndOrientation(new Vector3(0f, arena.Transform.Position.Y, -arena.LevelRadius));
            m_CameraPivot.Position = m_TransporterIntroCameraPos + m_CurrentLanePosition;
        }
    }

    private void TakeLevelSpeeds()
    {
        if (Track.CurrentLevelMeta is not { } meta)
        {
            return;
        }

        var trial = SpeedMetaData.Instance != null ? SpeedMetaData.Instance.GetLevelData(meta.Name) : null;
        m_MinVelocity = trial?.MinVelocity ?? meta.MinVelocity;
        m_MaxVelocity = trial?.MaxVelocity ?? meta.MaxVelocity;
    }

    private void ShowRocket(bool shown)
    {
        if (m_Rocket != null)
        {
            m_Rocket.SetActive(shown);
        }
    }

    [Callable]
    private void Invoke_PostIntro()
    {
        if (Game.state == GameController.State.Intro)
        {
            Game.StartEndless();
        }
    }

    [Callable]
    private void Invoke_StartGameCamera()
    {
        if (Game.state == GameController.State.LevelGameplay)
        {
            BeginGameCamera();
            StopPlayerInput = LevelType == LevelType.Boss;
        }
    }
}
