namespace Desktop;

/// <summary>
/// A shader of the canvas. It takes its values as one array, which costs one call for each shape.
/// Where it cannot be used, shapes show as plain boxes and letters as smudges.
/// </summary>
internal sealed unsafe class CanvasShader : IDisposable
{
    private readonly ShaderProgram m_Program;
    private readonly int m_Values;
    private readonly int m_Points;

    public CanvasShader(string name, string valuesName)
    {
        m_Program = new ShaderProgram(name);
        m_Values = m_Program.Locate(valuesName);
        m_Points = m_Program.Locate("points");
    }

    public bool IsStale => m_Program.IsStale;

    public void Begin(ReadOnlySpan<Vector4> values, ReadOnlySpan<Vector2> points = default)
    {
        Raylib.BeginShaderMode(m_Program.Handle);
        fixed (Vector4* data = values)
        {
            Raylib.SetShaderValueV(m_Program.Handle, m_Values, data, ShaderUniformDataType.Vec4, values.Length);
        }

        if (!points.IsEmpty)
        {
            fixed (Vector2* data = points)
            {
                Raylib.SetShaderValueV(m_Program.Handle, m_Points, data, ShaderUniformDataType.Vec2, points.Length);
            }
        }
    }

    public void Dispose() => m_Program.Dispose();
}
