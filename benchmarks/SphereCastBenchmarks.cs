using BenchmarkDotNet.Attributes;

namespace Benchmarks;

/// <summary>Ten landing probes among a thousand platforms. The aim is under 30 microseconds for all ten.</summary>
[MemoryDiagnoser]
public class SphereCastBenchmarks
{
    private const int Casts = 10;
    private const float Radius = 0.28f;

    private readonly CastHit[] m_Hits = new CastHit[8];
    private readonly Bounds[] m_Boxes = new Bounds[1000];
    private World m_World = null!;

    [GlobalSetup]
    public void BuildTrack()
    {
        m_World = new World(new Doors());
        for (int i = 0; i < m_Boxes.Length; i++)
        {
            BoxCollider platform = new SceneObject("Platform").AddComponent<BoxCollider>();
            platform.Size = new Vector3(6f, 1f, 6f);
            platform.Transform.Position = new Vector3(i % 4 * 7f, -0.5f, i / 4 * 18f);
            m_Boxes[i] = platform.Bounds;
        }
    }

    [GlobalCleanup]
    public void EndWorld() => m_World.Dispose();

    [Benchmark(Baseline = true)]
    public int BareLoopOverBoxes()
    {
        int hits = 0;
        for (int i = 0; i < Casts; i++)
        {
            var way = Bounds.FromMinMax(Start(i) - new Vector3(Radius, Radius + 1f, Radius), Start(i) + new Vector3(Radius));
            foreach (Bounds box in m_Boxes)
            {
                hits += box.Intersects(way) ? 1 : 0;
            }
        }

        return hits;
    }

    [Benchmark]
    public int SphereCastAll()
    {
        int hits = 0;
        for (int i = 0; i < Casts; i++)
        {
            hits += Physics.SphereCastAll(Start(i), Radius, -Vector3.UnitY, 1f, LayerMask.Everything, m_Hits);
        }

        return hits;
    }

    private Vector3 Start(int cast) => m_Boxes[cast * 97].Centre + new Vector3(1f, 1.2f, 1f);
}
