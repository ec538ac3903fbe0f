namespace Zimbler.Lifecycle;

/// <summary>The hero in the teleport beam, seen by a camera of its own: on his way down while a level loads, and up behind its summary.</summary>
public sealed class ControlAlignmentManager : SceneSingleton<ControlAlignmentManager>
{
    [Authored] private SceneObject m_AlignmentCameraObject = null!;
    [Authored] private AudioSource m_SequenceStartSource = null!;
    [Authored] private AudioSource m_SequenceEndSource = null!;
    [Authored] private StandardShaderSettings? m_ShaderSettings;

    private AlignmentPlayer m_Player = null!;

    /// <summary>True on the way down, false on the way up.</summary>
    public bool IsStartOfLevel { get; set; }

    public bool DayLevel { get; set; }

    public Camera? AlignmentCamera => m_AlignmentCameraObject.GetComponent<Camera>();

    private static LevelSummaryManager Summary => LevelSummaryManager.Instance;

    public void Begin()
    {
        if (m_ShaderSettings != null)
        {
            StandardShaderController.Instance.Settings = m_ShaderSettings;
        }

        PlayerController.Instance.StopPlayerInput = !IsStartOfLevel;
        SetOutline(true);
        SceneObject.SetActive(true);
        m_AlignmentCameraObject.SetActive(true);
        if (IsStartOfLevel)
        {
            GameController.Instance.LoadLevel(DayLevel);
            InitializePlayer();
            StartRoutine(Descend());
        }
        else
        {
            StopListening();
            Summary.OnLevelSummaryStart += InitializePlayer;
            Summary.OnLevelSummaryAllStatesFinished += AscendPlayer;
            Summary.OnLevelSummaryEnd += EndLevel;
        }

        GameController.Instance.ResetArbiscopeFPS();
    }

    public void InitializePlayer()
    {
        Summary.OnLevelSummaryStart -= InitializePlayer;
        m_Player.Initialize(this);
        m_SequenceStartSource.Play();
    }

    public void AscendPlayer()
    {
        Summary.OnLevelSummaryAllStatesFinished -= AscendPlayer;
        m_Player.Ascend();
        m_SequenceEndSource.Play();
    }

    public void StartLevel()
    {
        CancelOpenLevel();
        GameController.Instance.StartIntro();
    }

    public void EndLevel()
    {
        CancelOpenLevel();
        PlayerController.Instance.EndGame(testNextLevel: false, levelFinished: true);
    }

    public void CancelOpenLevel()
    {
        StopListening();
        m_Player.End();
        SetOutline(false);
        m_AlignmentCameraObject.SetActive(false);
        SceneObject.SetActive(false);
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

    private IEnumerator<Wait> Descend()
    {
        yield return Wait.Until(() => GeneratedTrackManager.Instance.LevelLoaded);
        m_Player.Descend();
        m_SequenceEndSource.Play();
        yield return Wait.Seconds(1f);
        UIManager.Instance.FadeIn(0.05f, StartLevel);
    }

    private void StopListening()
    {
        Summary.OnLevelSummaryStart -= InitializePlayer;
        Summary.OnLevelSummaryAllStatesFinished -= AscendPlayer;
        Summary.OnLevelSummaryEnd -= EndLevel;
    }
}
