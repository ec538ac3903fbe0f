using static Zimbler.Lifecycle.eCollectableStoreType;

namespace Zimbler.Lifecycle;

// After a death the level is rebuilt behind a black screen: to go on from the checkpoint, or to start again.
public sealed partial class GameController
{
    private const float RebuildFadeSeconds = 0.5f;
    private const float GoingHomeSeconds = 5f;

    /// <summary>The other kinds stay as they were at the checkpoint.</summary>
    private static readonly eCollectableStoreType[] s_LostByRestart = [SecretRoute, BlueCoin, ZimbleBean, Character, Coin];

    private AudioControllerNew.AmbientClip m_LevelStartAmbientAudio;
    private AudioControllerNew.AmbientClip m_CheckpointAmbientAudio;
    private SceneObject? _loadingResume;

    /// <summary>Since the application started; never reset.</summary>
    private int m_DeathsDuringLevel;

    public bool HasRestatedLevel { get; private set; }

    public void StartRestartScreen()
    {
        m_DeathsDuringLevel++;
        UIManager.Instance.Push<RestartScreen>();
    }

    [Callable]
    public void ResumeGame()
    {
        FadeToRebuild(() => ResumeGame_FadeCallback(UIManager.Instance.FadeColour));
        MusicBehaviour.Instance.PauseMusic(false);
        SetState(State.LevelGameplay);
    }

    public void ContinuePurchaseComplete() => ResumeGame();

    public void ResetGame()
    {
        RunEnd();
        FadeToRebuild(() =>
        {
            // The old tune has been muffled until now, and would swell before it has faded.
            AudioControllerNew.Instance.StopMusic();
            Array.ForEach(s_LostByRestart, kind => Store(kind).Reset());
            ResetBankedStrip();
            AudioControllerNew.Instance.PlayAmbientNow(m_LevelStartAmbientAudio);
            ResumeGame_FadeCallback(UIManager.Instance.FadeColour);
            MusicBehaviour.Instance.PauseMusic(false);

            // Forced, because the intro of one restart can be paused for the next.
            SetState(State.Intro, forceReapply: true);
        });
    }

    /// <summary>The hero is on his way home. The level ends after a while, unless a summary that needs no menu ends it sooner.</summary>
    public IEnumerator<Wait> EndLevelInContinuePopUP()
    {
        LevelSummaryManager summary = LevelSummaryManager.Instance;
        float due = Time.Now + GoingHomeSeconds;
        bool ended = false;
        void NoteEnd() => ended = true;

        summary.OnLevelSummaryAllStatesFinished += NoteEnd;
        yield return Wait.Until(() => ended || Time.Now >= due);
        summary.OnLevelSummaryAllStatesFinished -= NoteEnd;

        BoostManager.Instance.TurnOffAllBoosts();
        if (!ended)
        {
            summary.EndLevel();
        }
    }

    public void ResumeGame_FadeCallback(Colour colour)
    {
        LevelCheckPointReset();
        Track.EndGeneratedTrack();

        // The old scene has to be gone before the same one can come again.
        this.InvokeFrameQz(nameof(ResumeGame_StartLoadInvoke), 2, colour);
        if (UIManager.Instance != null && UIManager.Instance.TopPanel != null)
        {
            UIManager.Instance.Pop();
        }

        // The hero brings a new one. Only a death has taken the old one away.
        LevelHUD?.PopSelf();
    }

    [Callable]
    public void ResumeGame_StartLoadInvoke(Colour colour)
    {
        _loadingResume = _loadingResume != null ? _loadingResume : ShowBlankScreen(colour);
        Track.StartGeneratedTrack(Track.Day, () =>
        {
            // Better now, behind the black screen, than in a jump.
            Resources.Settle();
            Hero.OnResumeGame();
            _loadingResume.Destroy();
            AfterLevelLoaded();
        });
    }

    /// <summary>A level's load has stopped and the player must be asked, so whatever hides the load has to go.</summary>
    public void UncoverStoppedLoad()
    {
        if (_loadingResume != null)
        {
            _loadingResume.Destroy();
        }

        CameraController.Instance.MainCamera.Enabled = true;
        UIManager.Instance.FadeOut(0f);
    }

    public void SetCheckpointAmbient(AudioControllerNew.AmbientClip clip) => m_CheckpointAmbientAudio = clip;

    public void ResetAmbientToCheckpoint() => AudioControllerNew.Instance.PlayAmbientNow(m_CheckpointAmbientAudio);

    public void LevelCheckPoint()
    {
        SetCheckpointAmbient(AudioControllerNew.Instance.CurrentAmbientClip);
        BankCollectables();
    }

    private void FadeToRebuild(UIManager.FadeCallback covered)
    {
        CancelInvoke(nameof(ResumeGame));
        HasRestatedLevel = true;
        UIManager.Instance.FadeColour = Colour.Black;
        UIManager.Instance.FadeIn(RebuildFadeSeconds, covered);
    }
}
