namespace Zimbler.Lifecycle;

/// <summary>One step of the summary. It ends through <see cref="EndState"/>: called by its routine, by the panel's animation, or by a skip.</summary>
public abstract class LevelSummaryState
{
    protected Animator? m_PanelAnimator;
    protected LevelSummaryPanel m_LevelSummaryPanel = null!;
    protected LevelSummaryUIPanel m_LevelSummaryUIPanel = null!;

    public delegate void SummaryStateEnd();

    public event SummaryStateEnd? OnSummaryStateEnd;

    private LevelSummaryBehaviour? PanelBehaviour => m_PanelAnimator != null ? m_PanelAnimator.GetBehaviour<LevelSummaryBehaviour>() : null;

    public virtual void InitialiseState(LevelSummaryPanel summaryPanel, LevelSummaryUIPanel summaryUIPanel)
    {
        m_LevelSummaryPanel = summaryPanel;
        m_LevelSummaryUIPanel = summaryUIPanel;
        m_PanelAnimator = summaryPanel.GetComponent<Animator>();
    }

    public virtual void BeginState()
    {
        Logger.Info($"Beginning new State: {GetType().Name}");
        PanelBehaviour?.OnSummaryStateEnd += EndState;
        m_LevelSummaryUIPanel.Enter();
    }

    public virtual IEnumerator<Wait> StateUpdate()
    {
        yield return Wait.NextFrame;
    }

    public virtual void SkipState()
    {
        if (m_PanelAnimator != null)
        {
            m_PanelAnimator.SetTrigger("Skip");
        }

        if (m_LevelSummaryUIPanel != null)
        {
            m_LevelSummaryUIPanel.Skip();
        }

        EndState();
    }

    public virtual void EndState()
    {
        PanelBehaviour?.OnSummaryStateEnd -= EndState;
        OnSummaryStateEnd?.Invoke();
        m_LevelSummaryUIPanel.Exit();
    }

    /// <summary>The routine of a step that lasts so many seconds of game time. With none it ends at once.</summary>
    protected IEnumerator<Wait> EndAfter(float seconds)
    {
        if (seconds > 0f)
        {
            yield return Wait.Seconds(seconds);
        }

        EndState();
    }
}
