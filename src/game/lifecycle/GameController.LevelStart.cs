namespace Zimbler.Lifecycle;

// The road into a level: descent, load, intro, gameplay.
public sealed partial class GameController
{
    private const float IntroFadeSeconds = 0.25f;

    /// <summary>How many times each coin counts in this run; 0 and 1 both mean once.</summary>
    public int CurrentCoinMultiplier { get; private set; }

    public bool IntroUseTransporter => m_IntroType == eIntroType.Transporter;

    public void GameCalibration(bool day)
    {
        ControlAlignmentManager.Instance.DayLevel = day;
        SetState(State.Calibration);
    }

    /// <summary>The descent has begun; the level loads behind it.</summary>
    public void LoadLevel(bool day)
    {
        Track.StartGeneratedTrack(day, AfterLevelLoaded);
        DestroyInitialLoadingScreen();

        // The descent is short: the player may steer while it still fades in.
        UIManager.Instance.FadeOut(1f, false, null);
    }

    /// <summary>The descent has ended.</summary>
    public void StartIntro() => OnceContentIsMade(() => UIManager.Instance.FadeOut(IntroFadeSeconds, false, () =>
    {
        if (LoadingService.Instance is { IsComplete: false } loading)
        {
            loading.OnComplete += BeginIntroAfterDescent;
        }
        else
        {
            BeginIntroAfterDescent();
        }
    }));

    public void LoadLevelAndStartIntro(bool day) => Track.StartGeneratedTrack(day, () => OnceContentIsMade(() =>
    {
        // The last level's exit switched the camera off, and there is no descent on this road to switch it on.
        CameraController.Instance.MainCamera.Enabled = true;
        UIManager.Instance.FadeOut(IntroFadeSeconds, false, FollowUpLevelStart);
        QzPickupManager.Current?.PreparePickups();
        SetState(State.Intro);
        AfterLevelLoaded();
    }));

    /// <summary>The intro is over. After a reset the level may still be loading, and the hero must not run into the void.</summary>
    public void StartEndless()
    {
        Arbiscope.Log("[GameController] StartEndless");
        StartRoutine(BeginGameplayOnLoadedTrack());
    }

    public IEnumerator<Wait> StartInstantIntro()
    {
        yield return Wait.EndOfFrame;
        StartEndless();
        Hero.BeginGameCamera();
        if (Hero.LevelType != LevelType.Boss)
        {
            Hero.StopPlayerInput = false;
        }
    }

    public void CalculateCoinMultiplier() =>
        CurrentCoinMultiplier = BoostManager.Instance.ActiveBoosts.OfType<CoinMultiplier>().Sum(boost => boost.CoinMultiplierAmount);

    /// <summary>The level's meshes and sounds are still being made when its objects are there. The screen is to stay covered until they are done.</summary>
    private void OnceContentIsMade(Action uncover)
    {
        if (World.Doors.Workshop is not { IsBusy: true } workshop)
        {
            uncover();
            return;
        }

        TimeUtils.RunUpdate(() =>
        {
            // Asked once: what is uncovered may give it new work.
            bool waits = workshop.IsBusy;
            if (!waits)
            {
                uncover();
            }

            return waits;
        });
    }

    private IEnumerator<Wait> BeginGameplayOnLoadedTrack()
    {
        State from = state;
        while (!Track.LevelLoaded)
        {
            yield return Wait.NextFrame;
            if (state != from)
            {
                yield break;
            }
        }

        SetState(State.LevelGameplay);
    }

    private void EnterCalibration(State entered)
    {
        CameraController.Instance.MainCamera.Enabled = true;
        ControlAlignmentManager.Instance.IsStartOfLevel = true;
        if (entered == State.CalibrationNoLives)
        {
            ControlAlignmentManager.Instance.BeginNoLives();
        }
        else
        {
            ControlAlignmentManager.Instance.Begin();
        }

        UIManager.Instance.Push<TeleportDownHUD>();
        World.Doors.Workshop?.MakeAhead(MusicOfLevel.m_Clip);
    }

    private void BeginIntroAfterDescent()
    {
        QzPickupManager.Current?.PreparePickups();
        SetState(State.Intro);
        TimeUtils.Wait(TimeSpan.FromSeconds(0.1), FollowUpLevelStart);
    }

    private void FollowUpLevelStart()
    {
        StartLevelHUD();
        ResetArbiscopeFPS();
    }

    private void EnterIntro()
    {
        CurrentWindType = WindType.Level;
        LogRunStart();
        UIManager.Instance.ClearStack();
        m_LevelsStartedInCurrentSession++;
        CurrentLevelField?.PersistentData.RegisterStartRun();
        QzPickupManager.Current?.ClearPickups();
        HasRestatedLevel = false;

        // Before the hero gets his shield: a boost of which no use is left has gone off.
        BoostManager.Instance.DecreaseActiveBoosts();
        CalculateCoinMultiplier();
        Hero.NewGame();
        m_LevelStartAmbientAudio = m_CheckpointAmbientAudio = AudioControllerNew.Instance.CurrentAmbientClip;
        MusicBehaviour.Instance.playing = MusicBehaviour.None;
        m_IsRunActive = true;

        if (m_IntroType == eIntroType.None)
        {
            Hero.AnimationPrefix = PlayerController.eAnimationPrefix.OnFoot;
            Hero.PlayAnimationInstant("Cycle");
            StartRoutine(StartInstantIntro());
        }
        else
        {
            CameraController.Instance.BeginUse("FollowIntro", true);
            Hero.StartIntro(IntroUseTransporter);
        }
    }
}
