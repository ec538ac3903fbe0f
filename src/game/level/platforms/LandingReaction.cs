namespace Zimbler.Level;

/// <summary>Lets a platform answer the hero's landing: a trampoline wobbles and scores, the bells of a checkpoint swing.</summary>
public sealed class LandingReaction : Component
{
    public ClipPlayer? m_Animation;
    public ParticleSystem? m_Particles;
    public ScoreAwarder? m_Reward;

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

        if (m_Reward != null)
        {
            m_Reward.Award();
        }
    }
}
