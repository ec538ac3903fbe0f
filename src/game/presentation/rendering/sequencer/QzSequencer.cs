namespace Zimbler.Presentation;

/// <summary>Makes things happen at chosen moments of the clips of a <see cref="ClipPlayer"/>.</summary>
public sealed class QzSequencer : Component
{
    /// <summary>Left out, it is the one beside the sequencer.</summary>
    [Authored] private ClipPlayer? m_Animation;
    [Authored] private List<QzSequence> m_Sequences = [];

    public ClipPlayer? AnimationReferance { get => m_Animation; set => m_Animation = value; }

    protected override void OnCreate() => m_Animation = m_Animation != null ? m_Animation : GetComponent<ClipPlayer>();

    protected override void OnLateFrame()
    {
        foreach (QzSequence sequence in m_Sequences)
        {
            if (m_Animation != null)
            {
                sequence.Update(m_Animation);
            }
        }
    }
}
