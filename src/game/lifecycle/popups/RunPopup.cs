using static Zimbler.Player.PlayerController;

namespace Zimbler.Lifecycle;

/// <summary>What the pause and a death have in common: the state of the run, and the choice to go on, start again or go home.</summary>
public abstract class RunPopup : UIPanel, IBackButtonHandler
{
    [Authored] private AudioMixer? m_Mixer;
    [Authored] private SceneObject m_Popup = null!;
    [Authored] private RunCounters m_Counters = null!;
    [Authored] private MissionBox m_Mission = null!;
    [Authored] private LevelProgressLine m_LineProgression = null!;
    [Authored] private Button m_RestartButton = null!;
    [Authored] private SceneObject m_BoostsNote = null!;

    protected static GameController Game => GameController.Instance;

    protected static PlayerController Hero => PlayerController.Instance;

    protected static LivesManager Lives => LivesManager.Instance;

    /// <summary>Before the intro's end and from the finish on there is no run to give up.</summary>
    protected static bool CanGiveUp => Hero.PlayerState is not (eState.LevelComplete or eState.Finish or eState.Stopped);

    protected static bool RunsNeedALife => Game.CheckComplete(0, 0, 3) && !Lives.InfiniteLivesActive;

    protected SceneObject Body => m_Popup;

    protected RunCounters Counters => m_Counters;

    protected MissionBox Mission => m_Mission;

    protected float PreviousTimeScale { get; set; }

    /// <summary>The popup stays until the restart's fade has covered it. A second choice would replace that fade.</summary>
    protected bool IsRestarting { get; private set; }

    public override void OnPushedToStack()
    {
        (PreviousTimeScale, IsRestarting) = (Time.Scale, false);
        m_Popup.SetActive(true);
        m_Mixer?.FindSnapshot("Paused")?.TransitionTo(0f);
        InitializePorgression();
    }

    public override void OnPoppedFromStack()
    {
        m_Mission.HideDescription();
        m_Mixer?.FindSnapshot("Main")?.TransitionTo(0f);
    }

    public override void OnShow() => m_Counters.Show();

    public override void OnGainedFocus() => m_Popup.SetActive(true);

    public abstract void OnBack();

    /// <summary>Only a level with a finish to run to has a line; it lays itself out when it shows.</summary>
    public void InitializePorgression() =>
        m_LineProgression.SceneObject.SetActive(SceneObject.FindFirst<LevelRoot>() is { } run && run.FinalPlatform.Z > run.StartPlatform.Z);

    /// <summary>Only closes the popup.</summary>
    [Callable]
    public void ButtonEvent_Continue()
    {
        if (TakesChoice())
        {
            Close();
        }
    }

    [Callable]
    public void OnClickHome()
    {
        if (!TakesChoice())
        {
            return;
        }

        Close();
        if (CanGiveUp)
        {
            BeforeGoingHome();
            Hero.GoToMenu();
            Game.StartRoutine(Game.EndLevelInContinuePopUP());
        }
    }

    [Callable]
    public void OnClickReset()
    {
        if (Hero.PlayerState == eState.Finish || !TakesChoice())
        {
            return;
        }

        IsRestarting = true;
        if (Hero.PlayerState != eState.Stopped)
        {
            BeforeRestarting();
            Game.ResetGame();
            return;
        }

        // The run is over already: the map starts the level again when it opens.
        Time.Scale = PreviousTimeScale;
        Preferences.SetInt("ResetLevel", 1);
        Preferences.SetInt("GoPlanet", 0);
        UIManager.Instance.FadeIn(0.5f, () => PopSelf());
    }

    protected bool TakesChoice() => OnStack && !IsRestarting && UserInputLock.AttemptLock();

    /// <summary>Another run takes another use of the boosts, and the player is to know before he clicks.</summary>
    protected void AllowRestart(bool allowed)
    {
        m_RestartButton.Interactable = allowed;
        m_BoostsNote.SetActive(allowed && BoostManager.Instance.RestartTakesAny);
    }

    protected virtual void Close()
    {
        Time.Scale = PreviousTimeScale;
        PopSelf();
    }

    protected abstract void BeforeGoingHome();

    protected virtual void BeforeRestarting()
    {
    }
}
