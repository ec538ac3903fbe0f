namespace Zimbler.Lifecycle;

/// <summary>Counts a label from one number to another, in game time.</summary>
public sealed class Counter : Component
{
    [Authored] private Label m_TextLabel = null!;

    private int m_StartValue;
    private int m_EndValue;
    private int? m_TotalValue;
    private float m_Delay;
    private float m_TimeLength;
    private Routine? m_CountRoutine;

    public delegate void CounterEvent();

    /// <summary>Just before another number is written.</summary>
    public event CounterEvent? OnCounterUpdate;

    /// <summary>At the end of a count, and at every skip.</summary>
    public event CounterEvent? OnCounterFinished;

    public int CurrentValue { get; private set; }

    /// <param name="isTotalTime">Whether the time is that of the whole count, or of each of its steps.</param>
    public void Setup(int start, int end, float time, bool isTotalTime, float delay) => Setup(start, end, null, time, isTotalTime, delay);

    /// <summary>With a total it reads "3/10".</summary>
    public void Setup(int start, int end, int? total, float time, bool isTotalTime, float delay)
    {
        m_StartValue = start;
        m_EndValue = end;
        m_TotalValue = total;
        m_Delay = delay;
        m_TimeLength = isTotalTime ? time : Math.Abs(end - start) * time;
        SetText(CurrentValue = start);
    }

    public void Begin() => Invoke(nameof(StartCounting), m_Delay);

    public void Skip()
    {
        SetValue(m_EndValue);
        OnCounterFinished?.Invoke();
    }

    /// <summary>Ends a count, also one that still waits for its delay.</summary>
    public void SetValue(int value)
    {
        CancelInvoke();
        StopRoutine(m_CountRoutine);
        SetText(value);
    }

    public void SetText(int value)
    {
        if (value != CurrentValue)
        {
            OnCounterUpdate?.Invoke();
        }

        CurrentValue = value;
        m_TextLabel.SetNumber(value, m_TotalValue is { } total ? $"0'/{total}'" : null);
    }

    [Callable]
    private void StartCounting()
    {
        if (IsActiveAndEnabled)
        {
            m_CountRoutine = StartRoutine(Count());
        }
    }

    private IEnumerator<Wait> Count()
    {
        for (float elapsed = 0f; elapsed < m_TimeLength && IsActiveAndEnabled; elapsed += Time.DeltaTime)
        {
            SetText((int)Math.Round(m_StartValue + (((double)m_EndValue - m_StartValue) * elapsed / m_TimeLength)));
            yield return Wait.NextFrame;
        }

        if (IsActiveAndEnabled)
        {
            SetText(m_EndValue);
            OnCounterFinished?.Invoke();
        }
    }
}
