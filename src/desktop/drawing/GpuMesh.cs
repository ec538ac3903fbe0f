/*
 * Copies a mesh into buffers on the graphics card and draws many instances of it in one call. Draw
 * goes through Refresh, which uploads only when the mesh's Version has changed. Upload reuses the
 * buffers while the vertex and corner counts stay the same, and otherwise has Allocate replace
 * them. The caller owns the instance buffer and fills it with DrawInstance values before Draw.
 */
using System.Buffers;
using System.Runtime.InteropServices;

namespace Desktop;

/// <summary>A mesh on the graphics card, laid out as content/shaders/Attributes.glsl reads it.</summary>
internal sealed unsafe class GpuMesh(Mesh mesh) : IDisposable
{
    private const int UnsignedByte = 0x1401;
    /// <summary>
    /// Attributes 0 to 4 are read from Vertex, 5 to 9 from DrawInstance.
    /// </summary>
    private const uint FirstInstanceAttribute = 5;
    private const uint InstanceAttributes = 5;

    private uint m_Array;
    private uint m_Vertices;
    private uint m_Indices;
    private int m_Version = -1;
    private int m_VertexCount;
    private int m_CornerCount;

    // Raylib draws with 16-bit indices only; a larger mesh is written out corner by corner.
    private bool Indexed => mesh.Positions.Length <= ushort.MaxValue;

    public void Refresh()
    {
        if (m_Version != mesh.Version)
        {
            Upload();
        }
    }

    /// <summary>Draws a stretch of the instances that lie in the buffer.</summary>
    public void Draw(uint instanceBuffer, int first, int count)
    {
        Refresh();
        Rlgl.EnableVertexArray(m_Array);
        Rlgl.EnableVertexBuffer(instanceBuffer);
        // The draw calls take no first instance, so the offsets move instead: with first = 10,
        // attribute 7 starts ten instances and 32 bytes into the buffer.
        for (uint i = 0; i < InstanceAttributes; i++)
        {
            int offset = first * sizeof(DrawInstance) + (int)i * sizeof(Vector4);
            Rlgl.SetVertexAttribute(FirstInstanceAttribute + i, 4, Rlgl.FLOAT, false, sizeof(DrawInstance), offset);
        }

        if (m_Indices != 0)
        {
            Rlgl.DrawVertexArrayElementsInstanced(0, m_CornerCount, null, count);
        }
        else
        {
            Rlgl.DrawVertexArrayInstanced(0, m_CornerCount, count);
        }
    }

    public void Dispose()
    {
        Rlgl.UnloadVertexArray(m_Array);
        Rlgl.UnloadVertexBuffer(m_Vertices);
        Rlgl.UnloadVertexBuffer(m_Indices);
        // OpenGL ignores the deletion of 0, so Allocate can call this before anything was made.
        m_Array = m_Vertices = m_Indices = 0;
    }

    private void Upload()
    {
        m_Version = mesh.Version;
        int[] triangles = mesh.Triangles;
        bool indexed = Indexed;
        // Triangles 0, 1, 2, 2, 1, 3 over four positions make 4 vertices with 6 indices, or 6
        // vertices written out.
        int vertexCount = indexed ? mesh.Positions.Length : triangles.Length;
        if (m_Array == 0 || vertexCount != m_VertexCount || triangles.Length != m_CornerCount)
        {
            Allocate(vertexCount, triangles.Length);
        }

        // The index buffer's binding belongs to the bound vertex array. With another mesh's array
        // still bound, UploadIndices would change that mesh's binding.
        Rlgl.EnableVertexArray(m_Array);
        var vertices = ArrayPool<Vertex>.Shared.Rent(vertexCount);
        var positions = mesh.Positions;
        var normals = mesh.Normals;
        var colours = mesh.Colours;
        var points = mesh.TexturePoints;
        var glow = mesh.Glow;
        float[] sway = mesh.Sway;
        for (int i = 0; i < vertexCount; i++)
        {
            int at = indexed ? i : triangles[i];
            // Positions and normals must cover every index in use. The other arrays may be empty,
            // which gives white or zero.
            vertices[i] = new Vertex(
                positions[at],
                normals[at],
                colours.Length > 0 ? colours[at] : new Colour32(255, 255, 255),
                points.Length > 0 ? points[at] : default,
                glow.Length > 0 ? glow[at] : 0,
                sway.Length > 0 ? sway[at] : 0);
        }

        fixed (Vertex* data = vertices)
        {
            Rlgl.UpdateVertexBuffer(m_Vertices, data, vertexCount * sizeof(Vertex), 0);
        }

        ArrayPool<Vertex>.Shared.Return(vertices);
        if (indexed)
        {
            UploadIndices(triangles);
        }
    }

    private void UploadIndices(int[] triangles)
    {
        ushort[] indices = ArrayPool<ushort>.Shared.Rent(triangles.Length);
        for (int i = 0; i < triangles.Length; i++)
        {
            // With at most 65535 positions the highest index is 65534, so the cast loses nothing.
            indices[i] = (ushort)triangles[i];
        }

        fixed (ushort* data = indices)
        {
            Rlgl.UpdateVertexBufferElements(m_Indices, data, triangles.Length * sizeof(ushort), 0);
        }

        ArrayPool<ushort>.Shared.Return(indices);
    }

    private void Allocate(int vertexCount, int cornerCount)
    {
        Dispose();
        m_VertexCount = vertexCount;
        m_CornerCount = cornerCount;
        m_Array = Rlgl.LoadVertexArray();
        Rlgl.EnableVertexArray(m_Array);
        m_Vertices = Rlgl.LoadVertexBuffer(null, vertexCount * sizeof(Vertex), false);
        m_Indices = Indexed ? Rlgl.LoadVertexBufferElement(null, cornerCount * sizeof(ushort), false) : 0;
        // Each attribute takes the vertex buffer bound now, the one just loaded. Attribute 4 reads
        // Glow and Sway as a pair.
        Rlgl.SetVertexAttribute(0, 3, Rlgl.FLOAT, false, sizeof(Vertex), 0);
        Rlgl.SetVertexAttribute(1, 3, Rlgl.FLOAT, false, sizeof(Vertex), 12);
        Rlgl.SetVertexAttribute(2, 4, UnsignedByte, true, sizeof(Vertex), 24);
        Rlgl.SetVertexAttribute(3, 2, Rlgl.FLOAT, false, sizeof(Vertex), 28);
        Rlgl.SetVertexAttribute(4, 2, Rlgl.FLOAT, false, sizeof(Vertex), 36);
        for (uint i = 0; i < FirstInstanceAttribute + InstanceAttributes; i++)
        {
            Rlgl.EnableVertexAttribute(i);
            // A divisor of 1 moves the attribute on once for each instance, not for each vertex.
            Rlgl.SetVertexAttributeDivisor(i, i < FirstInstanceAttribute ? 0 : 1);
        }
    }

    /// <summary>
    /// Order and sizes must match the offsets in Allocate: 12 + 12 + 4 + 8 + 4 + 4 = 44 bytes.
    /// </summary>
    [StructLayout(LayoutKind.Sequential)]
    private readonly record struct Vertex(Vector3 Position, Vector3 Normal, Colour32 Colour, Vector2 TexturePoint, float Glow, float Sway);
}
