namespace Zimbler.Presentation;

/// <summary>A curve that a theme offers by name.</summary>
public sealed class CurveStore
{
    public string m_CurveName = "";
    public Curve m_Curve = new();

    public override string ToString() => m_CurveName;
}
