using System.Runtime.InteropServices;

namespace Zimbler.Level;

/// <summary>A liquid surface: a square grid whose points pull each other up and down. It keeps its volume whatever splashes in it.</summary>
public sealed class BossWave2 : Component
{
    /// <summary>The mesh rests this high, so its renderer belongs on a child that hangs as far below the water line.</summary>
    public const float RestHeight = 10;

    private const float DrawnRadius = 32;
    private const float LongestStep = 1 / 30f;

    public Renderer? m_MeshFilter;

    /// <summary>How hard a point is pulled to the height of its neighbours. Ripples run at half its square root.</summary>
    public float m_Gravity = 9.8f;
    public float m_Damping = 0.01f;

    /// <summary>Points on a side, one unit apart.</summary>
    public int m_Size;

    /// <summary>The mesh's red is 1 up to here, and gone one unit further out.</summary>
    public float m_FadeRadius = 26;

    // Row by row.
    private float[] m_Heights = [];
    private float[] m_Velocity = [];
    private Mesh? m_Mesh;

    // Until the first splash there is nothing to work out.
    private bool m_Stirred;
    private float m_SinceStep;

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

        Vector3[] vertices = [.. Enumerable.Range(0, m_Size * m_Size).Select(i => new Vector3(Edge + i % m_Size, RestHeight, Edge + i / m_Size))];
        m_Heights = Array.ConvertAll(vertices, vertex => vertex.Y);
        m_Velocity = new float[vertices.Length];
        Colour32[] fade = Array.ConvertAll(vertices, vertex => (Colour32)new Colour(1 - Maths.Clamp01(FromCentre(vertex) - m_FadeRadius), 0, 0, 0));
        m_Mesh = new Mesh { Name = Name };
        m_Mesh.SetGeometry(vertices, Triangles(vertices), colours: fade);
        m_MeshFilter?.Mesh = m_Mesh;
    }

    protected override void OnDestroy() => m_Mesh?.Destroy();

    protected override void OnFrame()
    {
        // What nobody sees stands still until somebody looks again. Thirty steps a second are enough for the eye.
        if (m_Mesh == null || !m_Stirred || (m_SinceStep += Time.DeltaTime) < LongestStep * 0.9f || m_MeshFilter is { IsVisible: false })
        {
            return;
        }

        float half = MathF.Min(m_SinceStep, LongestStep) / 2;
        m_SinceStep = 0;
        for (int step = 0; step < 2; step++)
        {
            Pull(half);
            Move(half);
        }

        Show(m_Mesh);
    }

    private static float FromCentre(Vector3 vertex) => vertex.WithY(0).Length();

    private int[] Triangles(Vector3[] vertices)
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

        bool IsDrawn(int vertex) => FromCentre(vertices[vertex]) <= DrawnRadius;
    }

    private void Pull(float seconds)
    {
        float pull = m_Gravity * seconds, kept = 1 - seconds * m_Damping;
        for (int row = 0; row < m_Size; row++)
        {
            // At the edge a point stands in for the neighbour that it lacks.
            int first = row * m_Size, last = first + m_Size - 1;
            int before = row > 0 ? m_Size : 0, after = row < m_Size - 1 ? m_Size : 0;
            PullOne(first, 0, 1);
            int i = first + 1;
            for (; i + Vector<float>.Count <= last; i += Vector<float>.Count)
            {
                Vector<float> around = At(i - before) + At(i + after) + At(i - 1) + At(i + 1);
                ((new Vector<float>(m_Velocity, i) + pull * (around / 4 - At(i))) * kept).CopyTo(m_Velocity, i);
            }

            for (; i < last; i++)
            {
                PullOne(i, 1, 1);
            }

            PullOne(last, 1, 0);

            void PullOne(int point, int left, int right)
            {
                float around = m_Heights[point - before] + m_Heights[point + after] + m_Heights[point - left] + m_Heights[point + right];
                m_Velocity[point] = (m_Velocity[point] + pull * (around / 4 - m_Heights[point])) * kept;
            }
        }
    }

    private Vector<float> At(int point) => new(m_Heights, point);

    private void Move(float seconds)
    {
        Span<Vector<float>> heights = MemoryMarshal.Cast<float, Vector<float>>(m_Heights.AsSpan());
        ReadOnlySpan<Vector<float>> velocities = MemoryMarshal.Cast<float, Vector<float>>(m_Velocity.AsSpan());
        Vector<float> sums = default;
        for (int i = 0; i < heights.Length; i++)
        {
            sums += heights[i] += seconds * velocities[i];
        }

        float sum = Vector.Sum(sums);
        int rest = heights.Length * Vector<float>.Count;
        for (int i = rest; i < m_Heights.Length; i++)
        {
            sum += m_Heights[i] += seconds * m_Velocity[i];
        }

        float scale = RestHeight * m_Heights.Length / sum;
        foreach (ref Vector<float> some in heights)
        {
            some *= scale;
        }

        foreach (ref float height in m_Heights.AsSpan(rest))
        {
            height *= scale;
        }
    }

    /// <summary>Hands heights and slopes to the mesh. Its outermost points have faded away, so they stay upright.</summary>
    private void Show(Mesh mesh)
    {
        Span<Vector3> positions = mesh.Positions, normals = mesh.Normals;
        ReadOnlySpan<float> heights = m_Heights;
        for (int i = 0; i < heights.Length; i++)
        {
            positions[i].Y = heights[i];
        }

        for (int row = 1; row < m_Size - 1; row++)
        {
            ReadOnlySpan<float> behind = heights.Slice((row - 1) * m_Size, m_Size), here = heights.Slice(row * m_Size, m_Size), ahead = heights.Slice((row + 1) * m_Size, m_Size);
            Span<Vector3> facing = normals.Slice(row * m_Size, m_Size);
            for (int i = 1; i < here.Length - 1; i++)
            {
                // The sum over the six triangles that meet here.
                float diagonal = ahead[i + 1] - behind[i - 1];
                float rise = 2 * (here[i + 1] - here[i - 1]) + diagonal - ahead[i] + behind[i];
                float climb = 2 * (ahead[i] - behind[i]) + diagonal - here[i + 1] + here[i - 1];
                facing[i] = new Vector3(-rise, 6, -climb) * MathF.ReciprocalSqrtEstimate(rise * rise + 36 + climb * climb);
            }
        }

        mesh.MarkChanged(new Bounds(RestHeight * Vector3.UnitY, new Vector3(-Edge, 2 * RestHeight, -Edge)));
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
