using BenchmarkDotNet.Attributes;

namespace Benchmarks;

/// <summary>A world with the real content and no window, stepped at 60 frames a second of its own clock.</summary>
public abstract class HeldWorld
{
    private readonly ManualClock m_Clock = new();
    private World m_World = null!;

    [GlobalSetup]
    public void Begin()
    {
        m_World = new World(new Doors { Clock = m_Clock, Content = FolderContentSource.NearProgram() });
        Fill();
        Step();
    }

    [GlobalCleanup]
    public void End() => m_World.Dispose();

    protected abstract void Fill();

    protected void Step()
    {
        m_Clock.Advance(1 / 60.0);
        m_World.Step();
    }
}
