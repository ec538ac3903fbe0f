namespace Zimbler.Level;

/// <summary>One kind of scenery in a palette: a theme's record, by its identifier or else by its name.</summary>
public sealed class AutoDecorationItem
{
    public string m_ReferenceGUID = "";

    /// <summary>It keeps out of this share of a band, counted from the side of the way.</summary>
    public float m_Threshold;

    public float m_Weight;
    public string m_ReferencedTypeName = "";

    public bool NamesRecord => m_ReferenceGUID != "" || m_ReferencedTypeName != "";
}
