namespace Zimbler.Level;

/// <summary>Names the small decorations that belong around its object.</summary>
public sealed class SubDecorationManager : Component
{
    public SubDecorationData? m_DecorationData;
}
