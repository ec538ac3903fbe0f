namespace Zimbler.Lifecycle;

/// <summary>Stops the game's time. To give up the run from here costs a life, as a death would.</summary>
public sealed class PausePopup : RunPopup
{
    private const float LoseLifeDelay = 1f;

    [Authored] private Button m_ExitButton = null!;
    [Authored] private SceneObject m_LoseLifeInfo = null!;
    [Authored] private UIAudioSource m_ClosingSound = null!;

    private bool m_CouldGiveUp;

    static PausePopup() => World.OnReset(() => IsDisplayed = false);

    public static bool IsDisplayed { get; set; }

    private static bool LeavingCostsALife => RunsNeedALife && Lives.HasLives;

    /// <summary>Does nothing in a pause, nor once the run has ended: the popup would stop the way out behind a covered screen.</summary>
    public static void Open()
    {
        if (!IsDisplayed && Game.IsRunActive)
        {
            UIManager.Instance.Push<PausePopup>();
        }
    }

    public override void OnPushedToStack()
    {
        base.OnPushedToStack();
        Time.Scale = 0f;
        IsDisplayed = true;
        Mission.ShowDescription(withProgress: Game.SagaEnable, withStar: Game.SagaEnable);
    }

    public override void OnPoppedFromStack()
    {
        base.OnPoppedFromStack();
        IsDisplayed = false;

        // Also when the whole stack is cleared. Only a restart keeps the time stopped, until the level is rebuilt.
        if (Time.Scale == 0f && !IsRestarting)
        {
            Time.Scale = PreviousTimeScale;
        }
    }

    public override void OnShow()
    {
        base.OnShow();
        m_CouldGiveUp = CanGiveUp;
        bool mayLeave = m_CouldGiveUp && !LevelManager.Instance.IsSpecialLevel(Game.CurrentLevelField);
        m_ExitButton.Interactable = mayLeave;
        AllowRestart(mayLeave && (Lives.HasLives || !RunsNeedALife));
        m_LoseLifeInfo.SetActive(LeavingCostsALife);
    }

    public override void OnLostFocus() => Body.SetActive(false);

    public override void OnBack() => ButtonEvent_Continue();

    [Callable]
    public void ShowLoseLife()
    {
        CancelInvoke(nameof(ShowLoseLife));
        UIManager.Instance.Push<LoseLifeUI>();
    }

    // A hero who comes back after a death sets off when the screen has cleared, which it also does behind a pause.
    protected override void OnFrame()
    {
        if (m_CouldGiveUp != CanGiveUp && !IsRestarting)
        {
            OnShow();
        }
    }

    // The frame in which the pause began runs to its end, and a slow motion may begin or end in it.
    protected override void OnLateFrame()
    {
        if (Focued && !IsRestarting && Time.Scale != 0f)
        {
            (PreviousTimeScale, Time.Scale) = (Time.Scale, 0f);
        }
    }

    protected override void Close()
    {
        m_ClosingSound.Play();
        base.Close();
    }

    protected override void BeforeGoingHome()
    {
        if (AnnounceLostLife())
        {
            Hero.CallCheckLifeSpend();
        }

        UIManager.Instance.ClearStack();
    }

    protected override void BeforeRestarting()
    {
        AnnounceLostLife();
        Hero.CallCheckLifeSpend();
    }

    private bool AnnounceLostLife()
    {
        bool losesOne = LeavingCostsALife;
        if (losesOne)
        {
            Invoke(nameof(ShowLoseLife), LoseLifeDelay);
        }

        return losesOne;
    }
}
