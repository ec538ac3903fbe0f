namespace Zimbler.Level;

/// <summary>Lets a platform answer the hero's landing: a trampoline wobbles, the bells of a checkpoint swing.</summary>
public sealed class LandingReaction : Component
{
    public ClipPlayer? m_Animation;
    public ParticleSystem? m_Particles;

    [Callable]
    public void DoTrigger(string triggerName)
    {
        if (triggerName != "Landing")
        {
            return;
        }

        if (m_Animation != null)
        {
            m_Animation.Play();
        }

        if (m_Particles != null)
        {
            m_Particles.Play();
        }
    }
}
