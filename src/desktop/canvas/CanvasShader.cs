using System.Runtime.InteropServices;

namespace Desktop;

/// <summary>
/// A shader of the canvas, and the quads that it fills. It takes its values as one array, which costs one call for each shape.
/// Where it cannot be used, shapes show as plain boxes and letters as smudges.
/// </summary>
/// <remarks>
/// The quads lie in a buffer of its own. With that of the library, the software driver would copy all that it knows for each of them,
/// and take 60 KB of memory for it.
/// </remarks>
internal sealed unsafe class CanvasShader : IDisposable
{
    private const int MostCorners = 6 * 256;

    private readonly ShaderProgram m_Program;
    private readonly int m_Values;
    private readonly int m_Points;
    private readonly int m_ToWindow;
    private readonly uint m_Array = Rlgl.LoadVertexArray();
    private readonly uint m_Buffer;
    private readonly Corner[] m_Corners = new Corner[MostCorners];
    private int m_Count;
    private uint m_Texture;

    public CanvasShader(string name)
    {
        m_Program = new ShaderProgram(name);
        (m_Values, m_Points, m_ToWindow) = (m_Program.Locate("values"), m_Program.Locate("points"), m_Program.Locate("mvp"));
        Rlgl.EnableVertexArray(m_Array);
        m_Buffer = Rlgl.LoadVertexBuffer(null, MostCorners * sizeof(Corner), true);
        for (uint i = 0; i < 2; i++)
        {
            Rlgl.SetVertexAttribute(i, 2, Rlgl.FLOAT, false, sizeof(Corner), (int)i * sizeof(Vector2));
            Rlgl.EnableVertexAttribute(i);
        }

        Rlgl.DisableVertexArray();
    }

    public bool IsStale => m_Program.IsStale;

    public void Begin(ReadOnlySpan<Vector4> values, ReadOnlySpan<Vector2> points = default, uint texture = 0)
    {
        m_Texture = texture;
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

    /// <param name="place">Where it lies, before it is moved to its pixels.</param>
    /// <param name="texture">What it shows of the texture.</param>
    public void Add(Rect place, Rect texture, in Matrix3x2 toPixels)
    {
        Span<Corner> corners = stackalloc Corner[4];
        for (int i = 0; i < corners.Length; i++)
        {
            Vector2 corner = Quads.Corners[i];
            corners[i] = new Corner(Vector2.Transform(place.Min + (place.Size * corner), toPixels), texture.Min + (texture.Size * corner));
        }

        Add(corners);
    }

    /// <summary>A rectangle of a layer that may be turned within its sprite. The shader is told the places in the sprite.</summary>
    public void AddShape(Rect place, in Matrix3x2 toSprite, in Matrix3x2 toPixels)
    {
        Span<Corner> corners = stackalloc Corner[4];
        for (int i = 0; i < corners.Length; i++)
        {
            Vector2 point = Vector2.Transform(place.Min + (place.Size * Quads.Corners[i]), toSprite);
            corners[i] = new Corner(Vector2.Transform(point, toPixels), point);
        }

        Add(corners);
    }

    /// <summary>A frame of eight quads, whose corners meet those of the hole exactly.</summary>
    public void AddAround(Rect hole, Rect whole, in Matrix3x2 toSprite, in Matrix3x2 toPixels)
    {
        ReadOnlySpan<float> across = [whole.Min.X, hole.Min.X, hole.Max.X, whole.Max.X];
        ReadOnlySpan<float> up = [whole.Min.Y, hole.Min.Y, hole.Max.Y, whole.Max.Y];
        for (int cell = 0; cell < 9; cell++)
        {
            (int row, int column) = Math.DivRem(cell, 3);
            if (cell != 4)
            {
                Rect quad = Rect.FromMinMax(new Vector2(across[column], up[row]), new Vector2(across[column + 1], up[row + 1]));
                AddShape(quad, toSprite, toPixels);
            }
        }
    }

    /// <summary>Draws what was added.</summary>
    public void End()
    {
        if (m_Count == 0)
        {
            return;
        }

        Rlgl.SetUniformMatrix(m_ToWindow, Rlgl.GetMatrixProjection() * Rlgl.GetMatrixModelview());
        if (m_Texture != 0)
        {
            Rlgl.ActiveTextureSlot(0);
            Rlgl.EnableTexture(m_Texture);
        }

        Rlgl.EnableVertexArray(m_Array);
        fixed (Corner* data = m_Corners)
        {
            Rlgl.UpdateVertexBuffer(m_Buffer, data, m_Count * sizeof(Corner), 0);
        }

        Rlgl.DrawVertexArray(0, m_Count);
        m_Count = 0;
    }

    public void Dispose()
    {
        m_Program.Dispose();
        Rlgl.UnloadVertexArray(m_Array);
        Rlgl.UnloadVertexBuffer(m_Buffer);
    }

    private void Add(ReadOnlySpan<Corner> quad)
    {
        if (m_Count + 6 > MostCorners)
        {
            End();
        }

        foreach (int corner in (ReadOnlySpan<int>)[0, 1, 2, 0, 2, 3])
        {
            m_Corners[m_Count++] = quad[corner];
        }
    }

    [StructLayout(LayoutKind.Sequential)]
    private readonly record struct Corner(Vector2 Pixel, Vector2 Point);
}
