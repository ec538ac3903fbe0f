namespace Zimbler.Presentation;

/// <summary>Moves one value of its object along a curve. It runs in scaled time, so it is no use on a paused screen.</summary>
public abstract class TweenBase : Component
{
    [Authored] private float m_Duration = 1f;
    [Authored] private bool m_PlayWhenEnabled;
    [Authored] private bool m_Loop;

    /// <summary>From the elapsed fraction to the way between start and end; it may overshoot.</summary>
    [Authored] private Curve m_Curve = Curve.Linear(0f, 0f, 1f, 1f);
    [Authored] private ConfigurableEvent m_EndTweenEvents = new();

    private Routine? m_Routine;

    /// <summary>Fired a frame after the last value, unless it loops.</summary>
    public ConfigurableEvent EndTweenEvents => m_EndTweenEvents;

    public bool IsPlaying { get; private set; }

    [Callable]
    public void Play()
    {
        if (!IsPlaying && SceneObject.ActiveInHierarchy)
        {
            IsPlaying = true;
            m_Routine = StartRoutine(PerformTween());
        }
    }

    /// <summary>The value stays where it is; the next play begins anew.</summary>
    [Callable]
    public void Stop()
    {
        StopRoutine(m_Routine);
        IsPlaying = false;
    }

    protected abstract void UpdateTween(float curvePos);

    protected override void OnEnable()
    {
        Stop();
        UpdateTween(m_Curve.Evaluate(0f));
        if (m_PlayWhenEnabled)
        {
            Play();
        }
    }

    private IEnumerator<Wait> PerformTween()
    {
        do
        {
            float timer = 0f;
            do
            {
                timer += Time.DeltaTime;
                UpdateTween(m_Curve.Evaluate(timer < m_Duration ? timer / m_Duration : 1f));
                yield return Wait.NextFrame;
            }
            while (timer <= m_Duration);
        }
        while (m_Loop);

        IsPlaying = false;
        m_EndTweenEvents.Invoke();
    }
}
