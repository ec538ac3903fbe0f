using BenchmarkDotNet.Attributes;

namespace Benchmarks;

/// <summary>5,000 objects with a frame callback. Aim: at most 3 times the bare virtual calls.</summary>
[MemoryDiagnoser]
public class FrameCallbackBenchmarks : HeldWorld
{
    private const int Count = 5000;

    private Bare[] m_Bare = [];

    [Benchmark(Baseline = true)]
    public void VirtualCalls()
    {
        foreach (Bare bare in m_Bare)
        {
            bare.Tick();
        }
    }

    [Benchmark]
    public void Frame() => Step();

    // Two classes on either side, so that the compiler cannot turn the virtual call into a direct one.
    protected override void Fill()
    {
        m_Bare = [.. Enumerable.Range(0, Count).Select(i => i % 2 == 0 ? (Bare)new BareUp() : new BareDown())];
        for (int i = 0; i < Count; i++)
        {
            new SceneObject().AddComponent(i % 2 == 0 ? typeof(Up) : typeof(Down));
        }
    }

    private abstract class Bare
    {
        public int Ticks { get; protected set; }

        public abstract void Tick();
    }

    private sealed class BareUp : Bare
    {
        public override void Tick() => Ticks++;
    }

    private sealed class BareDown : Bare
    {
        public override void Tick() => Ticks--;
    }

    private sealed class Up : Component
    {
        public int Ticks { get; private set; }

        protected override void OnFrame() => Ticks++;
    }

    private sealed class Down : Component
    {
        public int Ticks { get; private set; }

        protected override void OnFrame() => Ticks--;
    }
}
