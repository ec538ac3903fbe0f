namespace Zimbler.Lifecycle;

/// <summary>The question after a death. No answer costs a life: the death has taken it already.</summary>
public sealed class ContinuePopup : RunPopup
{
    [Authored] private SceneObject m_CheckpointNote = null!;
    [Authored] private SceneObject m_LifeNote = null!;

    static ContinuePopup() => World.OnReset(() => IsDisplayed = false);

    public static bool IsDisplayed { get; set; }

    public override void OnPushedToStack()
    {
        base.OnPushedToStack();
        IsDisplayed = true;
        Mission.ShowDescription(withProgress: true, withStar: false);
        AllowRestart(Lives.HasLives);
        m_CheckpointNote.SetActive(Hero.CheckpointActive);
        m_LifeNote.SetActive(RunsNeedALife && Lives.HasLives);
    }

    public override void OnPoppedFromStack()
    {
        base.OnPoppedFromStack();
        IsDisplayed = false;
    }

    /// <summary>Goes on from the checkpoint, or offers lives if there are none.</summary>
    [Callable]
    public override void OnBack()
    {
        if (!TakesChoice())
        {
            return;
        }

        if (Lives.HasLives)
        {
            Game.ResumeGame();
            Close();
        }
        else
        {
            UIManager.Instance.Push<LivesPopup>();
        }
    }

    // Lives come back while the popup waits.
    protected override void OnFixedStep()
    {
        Counters.ShowLives();
        AllowRestart(Lives.HasLives);
    }

    protected override void BeforeGoingHome() => BoostManager.Instance.TurnOffAllBoosts();
}
