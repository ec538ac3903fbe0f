namespace Engine;

/// <summary>
/// Triangles as plain arrays. For a triangle a, b, c the product cross(b - a, c - a) points outwards.
/// A subclass that makes its geometry from a description does so in <see cref="Build"/>.
/// </summary>
public class Mesh : Asset
{
    private readonly Lock m_Building = new();
    private Vector3[] m_Positions = [];
    private Vector3[] m_Normals = [];
    private Colour32[] m_Colours = [];
    private Vector2[] m_TexturePoints = [];
    private float[] m_Glow = [];
    private float[] m_Sway = [];
    private int[] m_Triangles = [];
    private Bounds m_Bounds;
    private int m_Version;
    private bool m_IsOpaque = true;
    private volatile int m_BuiltRevision = -1;

    public Vector3[] Positions => Built().m_Positions;

    public Vector3[] Normals => Built().m_Normals;

    /// <summary>One for each vertex, or empty: white.</summary>
    public Colour32[] Colours => Built().m_Colours;

    /// <summary>One for each vertex, or empty.</summary>
    public Vector2[] TexturePoints => Built().m_TexturePoints;

    /// <summary>How much each vertex shines by itself (0..1), or empty: not at all.</summary>
    public float[] Glow => Built().m_Glow;

    /// <summary>How far a wind of strength 1 moves each vertex, or empty: not at all.</summary>
    public float[] Sway => Built().m_Sway;

    /// <summary>Three vertex indices for each triangle.</summary>
    public int[] Triangles => Built().m_Triangles;

    public Bounds Bounds => Built().m_Bounds;

    /// <summary>Whether every vertex was given a colour that nothing shines through.</summary>
    public bool IsOpaque => Built().m_IsOpaque;

    /// <summary>Grows with every change, so that the window knows when to upload again.</summary>
    public int Version => Built().m_Version;

    /// <summary>Takes the arrays over, without copying. Missing normals are computed from the triangles.</summary>
    public void SetGeometry(
        Vector3[] positions,
        int[] triangles,
        Vector3[]? normals = null,
        Colour32[]? colours = null,
        Vector2[]? texturePoints = null,
        float[]? glow = null,
        float[]? sway = null)
    {
        bool Fits(Array? values) => values is null || values.Length == 0 || values.Length == positions.Length;
        if (!Fits(normals) || !Fits(colours) || !Fits(texturePoints) || !Fits(glow) || !Fits(sway) || triangles.Length % 3 != 0
            || triangles.AsSpan().ContainsAnyExceptInRange(0, positions.Length - 1))
        {
            Logger.Error($"[Mesh] The arrays given to '{Name}' do not fit its {positions.Length} vertices.");
            return;
        }

        m_Positions = positions;
        m_Triangles = triangles;
        m_Normals = normals is { Length: > 0 } ? normals : SmoothNormals(positions, triangles);
        m_Colours = colours ?? [];
        m_IsOpaque = Array.TrueForAll(m_Colours, colour => colour.A == byte.MaxValue);
        m_TexturePoints = texturePoints ?? [];
        m_Glow = glow ?? [];
        m_Sway = sway ?? [];
        MarkChanged();
        m_BuiltRevision = Revision;
    }

    /// <summary>To be called after writing into the arrays in place.</summary>
    public void MarkChanged()
    {
        var min = m_Positions.Length > 0 ? m_Positions[0] : Vector3.Zero;
        var max = min;
        foreach (var position in m_Positions)
        {
            min = Vector3.Min(min, position);
            max = Vector3.Max(max, position);
        }

        MarkChanged(Bounds.FromMinMax(min, max));
    }

    /// <summary>The same for a mesh that is known to stay within these bounds.</summary>
    public void MarkChanged(in Bounds bounds)
    {
        m_Bounds = bounds;
        m_Version++;
    }

    /// <summary>Runs when the geometry is first needed, and again after its file was read anew.</summary>
    protected virtual void Build()
    {
    }

    private Mesh Built()
    {
        if (m_BuiltRevision != Revision)
        {
            BuildOnce();
        }

        return this;
    }

    // The workshop and a frame may ask at the same time; the second waits for the first.
    private void BuildOnce()
    {
        lock (m_Building)
        {
            int revision = Revision;
            try
            {
                if (m_BuiltRevision != revision)
                {
                    Build();
                }
            }
            finally
            {
                m_BuiltRevision = revision;
            }
        }
    }

    private static Vector3[] SmoothNormals(Vector3[] positions, int[] triangles)
    {
        var normals = new Vector3[positions.Length];
        for (int i = 0; i < triangles.Length; i += 3)
        {
            int a = triangles[i], b = triangles[i + 1], c = triangles[i + 2];
            var face = Vector3.Cross(positions[b] - positions[a], positions[c] - positions[a]);
            normals[a] += face;
            normals[b] += face;
            normals[c] += face;
        }

        for (int i = 0; i < normals.Length; i++)
        {
            normals[i] = normals[i] == Vector3.Zero ? Vector3.UnitY : Vector3.Normalize(normals[i]);
        }

        return normals;
    }
}
