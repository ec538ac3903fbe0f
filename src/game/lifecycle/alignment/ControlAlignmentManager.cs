/*
 * Runs the teleport scene in three forms: the descent before a level, the ascent behind the
 * summary, and a view without a drop when no lives are left. Begin and BeginNoLives both go
 * through Open, which closes any earlier sequence first. The descent is then led by the Descend
 * routine, which ends by handing StartLevel to a fade. The ascent is led by three events of the
 * level summary instead. IsStartOfLevel and DayLevel are read at the start, so they must be set
 * before.
 */
namespace Zimbler.Lifecycle;

/// <summary>The hero in the teleport beam, seen by a camera of its own: on his way down while a level loads, and up behind its summary.</summary>
public sealed partial class ControlAlignmentManager : SceneSingleton<ControlAlignmentManager>
{
    private const float DropSeconds = 1f;
    private const float CoverSeconds = 0.05f;

    [Authored] private Animator m_Animator = null!;
    [Authored] private SceneObject m_AlignmentCameraObject = null!;
    [Authored] private Transform m_TeleportationIntroBackground = null!;
    [Authored] private Transform m_TeleportationOutroBackground = null!;
    [Authored] private Transform m_NoLivesBackground = null!;
    [Authored] private float m_CalibrationSeconds;
    [Authored] private float m_SummarySeconds;
    [Authored] private StandardShaderSettings? m_ShaderSettings;

    private AlignmentPlayer m_Player = null!;

    /// <summary>True on the way down, false on the way up.</summary>
    public bool IsStartOfLevel { get; set; }

    public bool DayLevel { get; set; }

    public Camera AlignmentCamera => m_AlignmentCameraObject.GetComponent<Camera>()!;

    private static LevelSummaryManager Summary => LevelSummaryManager.Instance;

    public void Begin()
    {
        PlayerController.Instance.StopPlayerInput = !IsStartOfLevel;
        if (IsStartOfLevel)
        {
            Open(m_TeleportationIntroBackground, m_MusicDescend);
            GameController.Instance.LoadLevel(DayLevel);
            InitializePlayer();
            // Must follow Open, since the Close inside it ends running sequences.
            StartRoutine(Descend());
        }
        else
        {
            Open(m_TeleportationOutroBackground, m_MusicAscend);
            // The summary sets the pace from here: its start places the hero, the end of its
            // states sends him up, and its own end leaves the level.
            Summary.OnLevelSummaryStart += InitializePlayer;
            Summary.OnLevelSummaryAllStatesFinished += AscendPlayer;
            Summary.OnLevelSummaryEnd += EndLevel;
        }
    }

    /// <summary>The level loads, but the hero does not drop.</summary>
    public void BeginNoLives()
    {
        PlayerController.Instance.StopPlayerInput = false;
        Open(m_NoLivesBackground, m_MusicNoLives);
        // Has to come after Open, which has just begun a transition to the aligning snapshot; this
        // one replaces it, without any blend.
        m_AudioMixer.FindSnapshot(m_NoLivesSnapshot)?.TransitionTo(0f);
        GameController.Instance.LoadLevel(DayLevel);
        InitializePlayer();
    }

    /// <summary>
    /// Called directly when a level loads, and by the summary's start event on the way up. Removing
    /// the handler makes the event fire it once; after a direct call there is nothing to remove,
    /// which does no harm.
    /// </summary>
    public void InitializePlayer()
    {
        Summary.OnLevelSummaryStart -= InitializePlayer;
        m_Player.Initialize(this);
        // The active background tells which sequence Open chose. Only the ascent aligns from here;
        // Descend does its own aligning, after the level has loaded.
        if (m_TeleportationOutroBackground.SceneObject.ActiveSelf)
        {
            Play(m_SequenceStartSource, m_AscendStartSound);
            StartRoutine(Align(m_SummarySeconds));
        }
    }

    public void AscendPlayer()
    {
        Summary.OnLevelSummaryAllStatesFinished -= AscendPlayer;
        m_Player.Ascend();
        Play(m_SequenceEndSource, m_SequenceEndAscend);
    }

    /// <summary>
    /// Runs as the callback of the fade at the end of Descend. The beam is closed before the intro
    /// begins.
    /// </summary>
    public void StartLevel()
    {
        CancelOpenLevel();

        // Better now, behind the cover, than in the first jump.
        Resources.GiveBackMemory();
        GameController.Instance.StartIntro();
    }

    /// <summary>
    /// No handler is removed here by hand, because CancelOpenLevel reaches Close, which drops all
    /// three.
    /// </summary>
    public void EndLevel()
    {
        CancelOpenLevel();
        PlayerController.Instance.EndGame(testNextLevel: false, levelFinished: true);
    }

    /// <summary>
    /// The common way out for both directions. It ends the hero's part and his outline while the
    /// scene object is still active, and switches that off last.
    /// </summary>
    public void CancelOpenLevel()
    {
        m_Player.End();
        SetOutline(false);
        Close();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        m_Player = GetComponent<AlignmentPlayer>()!;
    }

    protected override void OnStart() => SceneObject.SetActive(false);

    private static void SetOutline(bool on)
    {
        if (PlayerController.Instance != null && PlayerController.Instance.ShellOutline != null)
        {
            PlayerController.Instance.ShellOutline.SetOutline(on);
        }
    }

    private void Open(Transform background, AudioClip? music)
    {
        // Whatever an earlier sequence still runs or waits for ends here.
        Close();
        if (m_ShaderSettings != null)
        {
            StandardShaderController.Instance.Settings = m_ShaderSettings;
        }

        foreach (Transform each in (Transform[])[m_TeleportationIntroBackground, m_TeleportationOutroBackground, m_NoLivesBackground])
        {
            // Exactly one background stays on, and InitializePlayer later relies on that.
            each.SceneObject.SetActive(each == background);
        }

        // Clip and volume must be in place before the camera is switched on below, for that starts
        // the music.
        PrepareSound(music);
        SetOutline(true);
        SceneObject.SetActive(true);
        m_AlignmentCameraObject.SetActive(true);
        // False for the no-lives view as well as for the descent.
        m_Animator.SetBool("Ascending", background == m_TeleportationOutroBackground);
        GameController.Instance.ResetArbiscopeFPS();
    }

    /// <summary>
    /// Removing a handler that was never added does nothing, so this can run before any sequence
    /// has begun, or twice in a row.
    /// </summary>
    private void Close()
    {
        Summary.OnLevelSummaryStart -= InitializePlayer;
        Summary.OnLevelSummaryAllStatesFinished -= AscendPlayer;
        Summary.OnLevelSummaryEnd -= EndLevel;
        m_AlignmentCameraObject.SetActive(false);
        SceneObject.SetActive(false);
    }

    private IEnumerator<Wait> Descend()
    {
        // Mixes at least once, even if the level is loaded already, and keeps the sound following
        // the hero for as long as loading takes.
        do
        {
            MixAlignment();
            yield return Wait.NextFrame;
        }
        while (!GeneratedTrackManager.Instance.LevelLoaded);

        // Stays null once the first level has been played; otherwise the popup is up only until
        // the aligning ends.
        AlignmentPopup? hint = GameProgress.Instance.HasPlayedFirstLevel ? null : UIManager.Instance.Push<AlignmentPopup>();
        Play(m_SequenceStartSource, m_DescendStartSound);
        yield return Wait.For(Align(m_CalibrationSeconds));
        m_Player.Descend();
        if (hint != null)
        {
            hint.PopSelf();
        }

        Play(m_SequenceEndSource, m_SequenceEndDescend);
        yield return Wait.Seconds(DropSeconds);
        UIManager.Instance.FadeIn(CoverSeconds, StartLevel);
    }

    /// <summary>
    /// Keeps mixing until the time is used up, then calms the sound. With 3 seconds and a first
    /// frame of 0.4, 2.6 are left to wait. If the first frame is as long as the whole time, the
    /// loop is skipped and only the calming remains.
    /// </summary>
    private IEnumerator<Wait> Align(float seconds)
    {
        // The frame in which it begins counts, for it is long: the level has just come to life.
        for (float timer = seconds - Time.DeltaTime; timer > 0f; timer -= Time.DeltaTime)
        {
            MixAlignment();
            yield return Wait.NextFrame;
        }

        CalmSound();
    }
}
