namespace Zimbler.Lifecycle;

/// <summary>One kind of thing on the collectables page. It pulses as its number grows, and hops when the count is over.</summary>
public sealed class CollectableRow : Component
{
    [Authored] private Counter m_Counter = null!;
    [Authored] private Animator m_Animator = null!;
    [Authored] private float m_CountTime = 1.2f;

    public Counter Counter => m_Counter;

    /// <summary>A row with nothing to show is hidden.</summary>
    public void Setup(int before, int after, int? total, float delay)
    {
        StopListening();
        SceneObject.SetActive(after > 0);
        if (after > 0)
        {
            m_Counter.Setup(before, after, total, m_CountTime, isTotalTime: true, delay);
            m_Counter.OnCounterUpdate += Pulse;
            m_Counter.OnCounterFinished += Finish;
        }
    }

    private void Pulse() => m_Animator.SetTrigger("Pulse");

    private void Finish()
    {
        m_Animator.SetTrigger("Counting_Finished");
        StopListening();
    }

    private void StopListening()
    {
        m_Counter.OnCounterUpdate -= Pulse;
        m_Counter.OnCounterFinished -= Finish;
    }
}
