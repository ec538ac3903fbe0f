/*
 * Exercises SceneObjectPool through a bag of marbles loaded from object files: growing past its
 * first size, refusing a second return, clearing, and reuse without allocation.
 */
namespace Tests;

public sealed class SceneObjectPoolTests : WorldTest
{
    [Fact]
    public void ThePoolGrowsByOneAndTakesEachItemBackOnce()
    {
        AddFile("test/marble.object", """{ "components": { "Marble": {} } }""");
        AddFile("test/bag.object", """{ "components": { "MarbleBag": { "m_Template": "test/marble", "m_PoolCount": 2 } } }""");
        MarbleBag bag = Content.Load<MarbleBag>("test/bag")!.Copy();

        // The bag starts with two, so the third Pop has to make one. That marble must be active
        // and know its pool like the others.
        Marble[] marbles = [bag.Pop(), bag.Pop(), bag.Pop()];
        Assert.Equal((3, 3), (bag.ActiveObjectCount, bag.TotalObjectCount));
        Assert.All(marbles, marble => Assert.True(marble.IsActiveAndEnabled && marble.Bag == bag));

        // The second return of the same marble is refused; otherwise two later calls of Pop could
        // hand out one object twice.
        Assert.Equal([true, false], [bag.ReturnToPool(marbles[1]), bag.ReturnToPool(marbles[1])]);
        Assert.Same(marbles[1], bag.Pop());

        bag.Clear();
        Assert.Equal((0, 3), (bag.ActiveObjectCount, bag.TotalObjectCount));
        Assert.DoesNotContain(marbles, marble => marble.IsActiveAndEnabled);

        // Without a frame, the engine's queue of what waits for its start would only ever grow.
        Step();
        // With three marbles in the pool, this round needs no new one and must not allocate a
        // single byte on this thread.
        long before = GC.GetAllocatedBytesForCurrentThread();
        bag.ReturnToPool(bag.Pop());
        bag.Pop();
        bag.Clear();
        Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());
    }

    private sealed class MarbleBag : SceneObjectPool<Marble>;

    private sealed class Marble : Component, SceneObjectPool<Marble>.IPoolable
    {
        public SceneObjectPool<Marble>? Bag { get; private set; }

        public void OnInstantiate(SceneObjectPool<Marble> pool) => Bag = pool;
    }
}
