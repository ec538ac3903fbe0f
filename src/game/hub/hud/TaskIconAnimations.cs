/*
 * Holds an icon's state in fields and passes it to the animator as triggers through Fire and as
 * lasting flags through Apply. Both skip an animator that is not ready, so OnEnable sends the
 * state again. SlideOn starts a countdown that OnFrame ends with the slide in, and until then the
 * other slides are refused. TaskIconState reports the animator's states back, which keeps the
 * collecting flag up to date.
 */
namespace Zimbler.Hub;

/// <summary>Moves an icon of the strip. It remembers for its animator, which forgets everything when it is switched off.</summary>
public sealed class TaskIconAnimations : Component
{
    private const string ResetTrigger = "Reset";
    private const string CollectTag = "Collect";

    [Authored] private Animator m_Animator = null!;

    /// <summary>Stays where it is, and takes presses only while the icon is seen there.</summary>
    [Authored] private CanvasImage m_Target = null!;

    private bool m_IsHidden;
    private bool m_HasReward;
    private bool m_IsSlidingOn;
    private float m_SlidingOnTimer;
    private bool m_Collecting;

    public bool SlidingOnIsPlaying => m_IsSlidingOn;

    public bool CollectingIsPlaying => m_Collecting;

    public void ResetAnimations()
    {
        if (!m_IsSlidingOn && m_Animator.IsReady)
        {
            m_Animator.SetTrigger(ResetTrigger);
        }
    }

    public void RewardAvailable(bool available)
    {
        m_HasReward = available;
        Apply();
    }

    public void HideIcon(bool hidden)
    {
        m_IsHidden = hidden;
        Apply();
    }

    public void SlideOn(float delay)
    {
        if (!m_IsSlidingOn)
        {
            (m_IsSlidingOn, m_SlidingOnTimer) = (true, delay);
            Fire("MoveOffscreen");
            Apply();
        }
    }

    public void Collect()
    {
        if (!m_Collecting)
        {
            // Set at once, since the animator reports the state only when it enters it. Until
            // then, a second call or a slide must already be refused.
            m_Collecting = true;
            Fire(CollectTag);
        }
    }

    public void SlideLeft() => FireIfAtRest("SlideLeft");

    public void SlideRight() => FireIfAtRest("SlideRight");

    public void Appear() => FireIfAtRest("Appear");

    public void OnStateEnter(AnimatorStateInfo state) => m_Collecting |= state.Tag == CollectTag;

    public void OnStateExit(AnimatorStateInfo state) => m_Collecting &= state.Tag != CollectTag;

    protected override void OnEnable()
    {
        if (m_IsSlidingOn)
        {
            // The countdown survived in the fields but the animator's position did not, so the
            // icon is sent off the screen again.
            Fire("MoveOffscreen");
        }

        Apply();
    }

    /// <summary>
    /// An animator that is switched off may not report leaving its state. Left set, the flag would
    /// block later slides and collecting.
    /// </summary>
    protected override void OnDisable() => m_Collecting = false;

    protected override void OnFrame()
    {
        // The timer runs down only while a slide is pending, as the subtraction stands behind the
        // &&.
        if (m_IsSlidingOn && (m_SlidingOnTimer -= Time.DeltaTime) <= 0f)
        {
            m_IsSlidingOn = false;
            Fire("SlideIn");
            Apply();
        }
    }

    private void FireIfAtRest(string trigger)
    {
        if (!m_IsSlidingOn && !m_Collecting)
        {
            Fire(trigger);
        }
    }

    private void Fire(string trigger)
    {
        if (m_Animator.IsReady)
        {
            // Withdraws a reset that is still waiting, so that it cannot compete with the trigger
            // set next.
            m_Animator.ResetTrigger(ResetTrigger);
            m_Animator.SetTrigger(trigger);
        }
    }

    private void Apply()
    {
        m_Target.RaycastTarget = !m_IsHidden && !m_IsSlidingOn;
        if (m_Animator.IsReady)
        {
            m_Animator.SetBool("Hidden", m_IsHidden);
            m_Animator.SetBool("RewardAvailable", m_HasReward);
        }
    }
}
