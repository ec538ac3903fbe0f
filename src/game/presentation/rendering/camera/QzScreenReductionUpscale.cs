namespace Zimbler.Presentation;

/// <summary>Shows the buffer of a <see cref="QzScreenReduction"/> in place of its own camera's picture.</summary>
public sealed class QzScreenReductionUpscale : ImageEffect
{
    [Authored] private QzScreenReduction? m_ReducedBuffer;

    public override void Apply(RenderTexture source, RenderTexture? destination)
    {
        if (m_ReducedBuffer != null)
        {
            Copy(m_ReducedBuffer.Buffer ?? source, destination);
        }
    }
}
