/*
 * Counts up after its state is entered and, once a random wait is over, sets one trigger on the
 * animator. The trigger names are built once on loading, one for each weighting, and the draw
 * picks an index into them.
 */
namespace Zimbler.Presentation;

/// <summary>Leaves its state after a random wait, by one of the triggers "Prefix0", "Prefix1" and so on.</summary>
public sealed class RandomExitTriggerStateMachine : StateBehaviour, IAuthoredRecord
{
    [Authored] private float m_MinWait;
    [Authored] private float m_MaxWait;
    [Authored] private string m_TriggerPrefix = "";

    /// <summary>How likely each trigger is, against the others.</summary>
    [Authored] private List<float> m_TriggerWeightings = [];

    private string[] m_Triggers = [];
    private float m_Timer;
    private float m_WaitTime;
    private bool m_Triggered;

    public override void OnEntered(Animator animator, AnimatorStateInfo state, int layer) =>
        (m_Timer, m_WaitTime, m_Triggered) = (0, Chance.Range(m_MinWait, m_MaxWait), false);

    public override void OnUpdated(Animator animator, AnimatorStateInfo state, int layer)
    {
        if (m_Timer < m_WaitTime)
        {
            m_Timer += Time.DeltaTime;
        }
        else if (!m_Triggered)
        {
            // Keeps later updates from setting a second trigger before the state is entered again.
            m_Triggered = true;
            animator.SetTrigger(m_Triggers[Draw()]);
        }
    }

    /// <summary>
    /// At least one name is made even without weightings, because the draw then answers 0.
    /// </summary>
    void IAuthoredRecord.OnLoaded() =>
        m_Triggers = [.. Enumerable.Range(0, Math.Max(1, m_TriggerWeightings.Count)).Select(index => m_TriggerPrefix + index)];

    /// <summary>
    /// With weightings 1 and 3, a draw of 2.5 leaves 1.5 and then -1.5, so index 1 wins.
    /// </summary>
    private int Draw()
    {
        float left = Chance.Range(0, m_TriggerWeightings.Sum());
        for (int i = 0; i < m_TriggerWeightings.Count; i++)
        {
            if ((left -= m_TriggerWeightings[i]) < 0)
            {
                return i;
            }
        }

        return 0;
    }
}
