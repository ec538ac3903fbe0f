namespace Zimbler.Level;

/// <summary>A row that knows where its path lies and how much room for scenery there is on each side.</summary>
public class DecoratedRow : BaseRow
{
    public FloatRange m_PathInner = new(-10, 10);
    public FloatRange m_PathOuter = new(-10, 10);
    public AutoDecorationPalette?[] m_Palettes = [];

    public Vector3 InnerLeft => Across(m_PathInner.Min);

    public Vector3 InnerRight => Across(m_PathInner.Max);

    public Vector3 OuterLeft => Across(m_PathInner.Min + m_PathOuter.Min);

    public Vector3 OuterRight => Across(m_PathInner.Max + m_PathOuter.Max);

    public float SizeLeft => -m_PathOuter.Min;

    public float SizeRight => m_PathOuter.Max;

    public int PalettesCount => m_Palettes.Length;

    public AutoDecorationPalette? GetPalette(int index) => m_Palettes.ElementAtOrDefault(index);

    private Vector3 Across(float x) => Transform.Position + Transform.Right * x;
}
