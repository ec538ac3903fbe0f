namespace Zimbler.Level;

/// <summary>A row of a chunk that a <see cref="TemplateReference"/> loads.</summary>
public sealed class TemplateRow : DecoratedRow
{
    public FloatRange m_XRange;
    public bool m_Mirror;

    /// <summary>Every assignment swaps the row's left and right.</summary>
    public bool Mirror
    {
        get => m_Mirror;
        set
        {
            m_Mirror = value;
            FlipRow();
        }
    }

    protected override bool CanAutoCull => true;

    public void FlipRow() => LevelHelpers.MirrorReferences(Transform);
}
