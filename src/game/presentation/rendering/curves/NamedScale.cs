namespace Zimbler.Presentation;

/// <summary>A scale that a theme offers by name.</summary>
public sealed class NamedScale
{
    public string m_Name = "";
    public Vector3 m_Scale;

    public override string ToString() => m_Name;
}
