namespace Zimbler.Lifecycle;

/// <summary>Plays the steps of the level-end summary one after another, in game time. A touch skips the one that is playing.</summary>
public sealed class LevelSummaryManager : SceneSingleton<LevelSummaryManager>
{
    private readonly Queue<LevelSummaryState> m_SummaryQueue = new();

    [Authored] private float m_StartTime = 0.5f;
    [Authored] private float m_EndTime = 0.5f;
    [Authored] private float m_SkipTime = 0.5f;

    private LevelSummaryState? m_CurrentState;
    private Routine? m_CurrentStateRoutine;
    private bool m_CanSkipState;
    private bool m_MenuAutomatically;

    public delegate void LevelSummaryEvent();

    public event LevelSummaryEvent? OnLevelSummaryStart;

    public event LevelSummaryEvent? OnLevelSummaryAllStatesFinished;

    public event LevelSummaryEvent? OnLevelSummaryEnd;

    public void AddSummaryState(LevelSummaryState state) => m_SummaryQueue.Enqueue(state);

    /// <summary>Whether the summary ends by itself after its last step. It holds for later summaries too.</summary>
    public void MenuAutomatically(bool menuAutomatically) => m_MenuAutomatically = menuAutomatically;

    public void SetUnskippable() => m_CanSkipState = false;

    public void BeginSummary()
    {
        SetUnskippable();
        OnLevelSummaryStart?.Invoke();
        Invoke(nameof(CheckNextState), m_StartTime);
    }

    /// <summary>Every call raises both closing events. Steps that have not begun are dropped, not left to the next level.</summary>
    public void EndLevel()
    {
        m_SummaryQueue.Clear();
        OnLevelSummaryAllStatesFinished?.Invoke();
        Invoke(nameof(RaiseEnd), m_EndTime);
    }

    protected override void OnFrame()
    {
        if (m_CanSkipState && InputManager.TouchBegan)
        {
            m_CurrentState?.SkipState();
        }
    }

    [Callable]
    private void CheckNextState()
    {
        if (m_SummaryQueue.TryDequeue(out LevelSummaryState? next))
        {
            BeginNextState(next);
        }
        else if (m_MenuAutomatically)
        {
            EndLevel();
        }
    }

    private void BeginNextState(LevelSummaryState next)
    {
        SetUnskippable();
        m_CurrentState = next;
        next.OnSummaryStateEnd += OnEndState;
        next.BeginState();

        // A step with nothing to show ends inside this call, and the one that follows it has begun by then.
        Routine? routine = StartRoutine(next.StateUpdate());
        if (m_CurrentState == next)
        {
            m_CurrentStateRoutine = routine;
        }
        else
        {
            StopRoutine(routine);
        }

        Invoke(nameof(AllowSkip), m_SkipTime);
    }

    private void OnEndState()
    {
        m_CurrentState!.OnSummaryStateEnd -= OnEndState;
        m_CurrentState = null;
        StopRoutine(m_CurrentStateRoutine);
        CheckNextState();
    }

    [Callable]
    private void AllowSkip() => m_CanSkipState = true;

    [Callable]
    private void RaiseEnd() => OnLevelSummaryEnd?.Invoke();
}
