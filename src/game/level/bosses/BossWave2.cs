namespace Zimbler.Level;

/// <summary>A liquid surface: a square grid whose points pull each other up and down. It keeps its volume whatever splashes in it.</summary>
public sealed class BossWave2 : Component
{
    /// <summary>The mesh rests this high, so its renderer belongs on a child that hangs as far below the water line.</summary>
    public const float RestHeight = 10;

    private const float DrawnRadius = 32;
    private const float LongestFrame = 1 / 30f;

    public Renderer? m_MeshFilter;

    /// <summary>How hard a point is pulled to the height of its neighbours. Ripples run at half its square root.</summary>
    public float m_Gravity = 9.8f;
    public float m_Damping = 0.01f;

    /// <summary>Points on a side, one unit apart.</summary>
    public int m_Size;

    /// <summary>The mesh's red is 1 up to here, and gone one unit further out.</summary>
    public float m_FadeRadius = 26;

    // Row by row.
    private Vector3[] m_Vertices = [];
    private float[] m_Velocity = [];
    private Mesh? m_Mesh;
    private float m_Volume;

    // Until the first splash there is nothing to work out.
    private bool m_Stirred;

    public ReadOnlySpan<float> Velocities => m_Velocity;

    private float Edge => -(m_Size - 1) / 2f;

    /// <summary>Adds a bump of speed round a place, given as the world's x and z.</summary>
    public void Splash(Vector2 point, float radius, float strength) => Disturb(point, point, radius, strength, kept: 1);

    /// <summary>Sets the speed along a stretch: a wake. It always rises; a negative strength counts half.</summary>
    public void Splash(Vector2 start, Vector2 end, float radius, float strength)
    {
        if (start == end)
        {
            Splash(start, radius, strength);
        }
        else
        {
            Disturb(start, end, radius, strength > 0 ? strength : strength * -0.5f, kept: 0);
        }
    }

    protected override void OnCreate()
    {
        if (m_Size < 2)
        {
            return;
        }

        m_Vertices = [.. Enumerable.Range(0, m_Size * m_Size).Select(i => new Vector3(Edge + i % m_Size, RestHeight, Edge + i / m_Size))];
        m_Velocity = new float[m_Vertices.Length];
        m_Volume = RestHeight * m_Vertices.Length;
        Colour32[] fade = Array.ConvertAll(m_Vertices, vertex => (Colour32)new Colour(1 - Maths.Clamp01(FromCentre(vertex) - m_FadeRadius), 0, 0, 0));
        m_Mesh = new Mesh { Name = Name };
        m_Mesh.SetGeometry(m_Vertices, Triangles(), colours: fade);
        m_Mesh.RecalculateNormals();
        m_MeshFilter?.Mesh = m_Mesh;
    }

    protected override void OnDestroy() => m_Mesh?.Destroy();

    protected override void OnFrame()
    {
        if (m_Mesh == null || !m_Stirred || Time.DeltaTime == 0)
        {
            return;
        }

        float half = MathF.Min(Time.DeltaTime, LongestFrame) / 2;
        for (int step = 0; step < 2; step++)
        {
            Pull(half);
            Move(half);
        }

        m_Mesh.RecalculateNormals();
    }

    private static float FromCentre(Vector3 vertex) => vertex.WithY(0).Length();

    private int[] Triangles()
    {
        var corners = new List<int>();
        for (int row = 0; row < m_Size - 1; row++)
        {
            for (int column = 0; column < m_Size - 1; column++)
            {
                int a = row * m_Size + column, b = a + 1, c = a + m_Size, d = c + 1;
                if (IsDrawn(a) || IsDrawn(b) || IsDrawn(c) || IsDrawn(d))
                {
                    corners.AddRange(d, b, a, c, d, a);
                }
            }
        }

        return [.. corners];

        bool IsDrawn(int vertex) => FromCentre(m_Vertices[vertex]) <= DrawnRadius;
    }

    // At the edge a point stands in for the neighbour that it lacks.
    private void Pull(float seconds)
    {
        Vector3[] points = m_Vertices;
        int size = m_Size;
        float pull = m_Gravity * seconds, kept = 1 - seconds * m_Damping;
        for (int row = 0, i = 0; row < size; row++)
        {
            int before = row > 0 ? size : 0, after = row < size - 1 ? size : 0;
            for (int column = 0; column < size; column++, i++)
            {
                float around = points[i - before].Y + points[i + after].Y + points[column > 0 ? i - 1 : i].Y + points[column < size - 1 ? i + 1 : i].Y;
                m_Velocity[i] = (m_Velocity[i] + pull * (around / 4 - points[i].Y)) * kept;
            }
        }
    }

    private void Move(float seconds)
    {
        double sum = 0;
        for (int i = 0; i < m_Vertices.Length; i++)
        {
            sum += m_Vertices[i].Y += seconds * m_Velocity[i];
        }

        float scale = (float)(m_Volume / sum);
        foreach (ref Vector3 vertex in m_Vertices.AsSpan())
        {
            vertex.Y *= scale;
        }
    }

    private void Disturb(Vector2 start, Vector2 end, float radius, float strength, float kept)
    {
        if (m_Mesh == null || radius <= 0)
        {
            return;
        }

        m_Stirred = true;
        Vector2 from = OnGrid(start), to = OnGrid(end), way = to - from;
        float reach = Vector2.Distance(from, OnGrid(start + Vector2.UnitX * radius));
        Vector2 low = Vector2.Min(from, to) - new Vector2(reach), high = Vector2.Max(from, to) + new Vector2(reach);
        for (int row = Math.Max(0, (int)low.Y); row < Math.Min(m_Size, Maths.CeilToInt(high.Y) + 1); row++)
        {
            for (int column = Math.Max(0, (int)low.X); column < Math.Min(m_Size, Maths.CeilToInt(high.X) + 1); column++)
            {
                Vector2 offset = new Vector2(column, row) - from;
                float along = way == Vector2.Zero ? 0 : Maths.Clamp01(Vector2.Dot(way, offset) / way.LengthSquared());
                float nearness = 1 - Maths.Clamp01(Vector2.Distance(offset, way * along) / reach);
                ref float velocity = ref m_Velocity[row * m_Size + column];
                velocity = velocity * kept + nearness * nearness * strength;
            }
        }
    }

    /// <summary>As column and row.</summary>
    private Vector2 OnGrid(Vector2 world)
    {
        Vector3 local = Transform.InverseTransformPoint(new Vector3(world.X, Transform.Position.Y, world.Y));
        return new Vector2(local.X - Edge, local.Z - Edge);
    }
}
