using BenchmarkDotNet.Attributes;

namespace Benchmarks;

/// <summary>1,000 routines that each move an object every frame. Aim: at most 4 times the bare iterator loop.</summary>
[MemoryDiagnoser]
public class RoutineBenchmarks : HeldWorld
{
    private const int Count = 1000;

    private IEnumerator<Wait>[] m_Bare = [];

    [Benchmark(Baseline = true)]
    public void Iterators()
    {
        foreach (IEnumerator<Wait> steps in m_Bare)
        {
            steps.MoveNext();
        }
    }

    [Benchmark]
    public void Routines() => Step();

    protected override void Fill()
    {
        m_Bare = [.. Enumerable.Range(0, Count).Select(_ => Move(new SceneObject().Transform))];
        for (int i = 0; i < Count; i++)
        {
            Transform mover = new SceneObject().Transform;
            mover.StartRoutine(Move(mover));
        }
    }

    private static IEnumerator<Wait> Move(Transform mover)
    {
        for (float way = 1f; ; way = -way)
        {
            mover.LocalPosition += Vector3.UnitZ * way;
            yield return Wait.NextFrame;
        }
    }
}
