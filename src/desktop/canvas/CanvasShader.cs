namespace Desktop;

/// <summary>A shader of the canvas. It takes its values as one array, which costs one call for each shape.</summary>
internal sealed unsafe class CanvasShader : IDisposable
{
    private readonly Shader m_Shader;
    private readonly int m_Values;
    private readonly int m_Points;

    public CanvasShader(string name, string valuesName)
    {
        try
        {
            m_Shader = GpuShader.Compile(ShaderSource.Load(name));
        }
        catch (ContentException exception)
        {
            // With the library's own shader, shapes show as plain boxes and letters as smudges.
            Logger.Error($"[CanvasShader] The shader '{name}' cannot be used: {exception.Message}");
            m_Shader = Raylib.LoadShaderFromMemory((string?)null, null);
        }

        m_Values = Raylib.GetShaderLocation(m_Shader, valuesName);
        m_Points = Raylib.GetShaderLocation(m_Shader, "points");
    }

    public void Begin(ReadOnlySpan<Vector4> values, ReadOnlySpan<Vector2> points = default)
    {
        Raylib.BeginShaderMode(m_Shader);
        fixed (Vector4* data = values)
        {
            Raylib.SetShaderValueV(m_Shader, m_Values, data, ShaderUniformDataType.Vec4, values.Length);
        }

        if (!points.IsEmpty)
        {
            fixed (Vector2* data = points)
            {
                Raylib.SetShaderValueV(m_Shader, m_Points, data, ShaderUniformDataType.Vec2, points.Length);
            }
        }
    }

    public void Dispose() => Raylib.UnloadShader(m_Shader);
}
