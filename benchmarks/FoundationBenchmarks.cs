/*
 * Measures three small engine helpers on a world without content that is never stepped: looking up
 * a singleton, drawing from a shuffle bag and calling a function on components below an object.
 */
using BenchmarkDotNet.Attributes;

namespace Benchmarks;

/// <summary>The helpers that game code calls many times a frame.</summary>
[MemoryDiagnoser]
public class FoundationBenchmarks
{
    private ShuffleBag<int> m_Bag = null!;
    private World m_World = null!;
    private SceneObject m_Panel = null!;

    [GlobalSetup]
    public void SetUp()
    {
        m_World = new World(new Doors());
        m_Bag = new ShuffleBag<int>(Enumerable.Range(0, 10));
        m_Panel = new SceneObject("Panel");
        m_Panel.AddComponent<ServiceLocator>();
        for (int i = 0; i < 50; i++)
        {
            // Each path names two objects, a row and its button, so 50 rounds make the hundred.
            // Only the buttons carry a note to be found.
            m_Panel.Transform.FindOrCreateChildTransform($"Row {i}/Button").SceneObject.AddComponent<Note>();
        }
    }

    [GlobalCleanup]
    public void CleanUp() => m_World.Dispose();

    [Benchmark]
    public bool SingletonInstance() => ServiceLocator.Instance != null;

    [Benchmark]
    public int ShuffleBagNext() => m_Bag.Next();

    [Benchmark]
    public void WalkHundredObjects() => m_Panel.UnknownReceiver<Note>(static note => note.Enabled = true);
}
