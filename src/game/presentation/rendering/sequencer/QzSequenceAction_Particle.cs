/*
 * Plays or stops the particle system it holds when the action runs, as m_Stop says; without one it
 * does nothing.
 */
namespace Zimbler.Presentation;

/// <summary>Starts or stops particles.</summary>
public sealed class QzSequenceAction_Particle : QzSequenceAction
{
    public ParticleSystem? m_Receiver;
    public bool m_Stop;
    public bool m_IncludeChildren = true;

    /// <summary>
    /// An object of any other type is stored as null, which leaves DoEvent with nothing to do.
    /// </summary>
    public override EngineObject? Receiver { get => m_Receiver; set => m_Receiver = value as ParticleSystem; }

    public override void DoEvent()
    {
        if (m_Receiver != null && m_Stop)
        {
            m_Receiver.Stop(m_IncludeChildren);
        }
        else if (m_Receiver != null)
        {
            m_Receiver.Play(m_IncludeChildren);
        }
    }
}
