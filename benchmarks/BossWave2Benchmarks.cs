using BenchmarkDotNet.Attributes;
using Zimbler;

namespace Benchmarks;

/// <summary>A frame of a pool of 64 by 64 points with a wake in it, normals included. The aim is under 0.5 ms.</summary>
[MemoryDiagnoser]
public class BossWave2Benchmarks : HeldWorld
{
    private BossWave2 m_Pool = null!;

    [Benchmark]
    public void Frame()
    {
        m_Pool.Splash(Vector2.Zero, Vector2.One, 3, MathF.Sin(Time.Frame) * 5);
        Step();
    }

    protected override void Fill()
    {
        ZimblerGame.RegisterContentTypes();
        new SceneObject("Eye").AddComponent<Camera>().Transform.Position = new Vector3(0, 5, -40);
        m_Pool = Content.Load<SceneObject>("themes/common/bosses/pool")!.Copy().GetComponent<BossWave2>()!;
    }
}
