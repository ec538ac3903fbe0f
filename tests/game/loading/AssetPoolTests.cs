namespace Tests;

public sealed class AssetPoolTests : WorldTest
{
    private readonly Transform m_Store;

    public AssetPoolTests()
    {
        m_Store = new SceneObject("Store").Transform;
        AddFile("test/crate.object", """{ "name": "Crate", "components": { "PooledCrate": {} }, "children": [{ "name": "Lid" }] }""");
    }

    private static SceneObject Template => Content.Load<SceneObject>("test/crate")!;

    [Fact]
    public void InstancesAreLentInTurnAndEachIsTakenBackOnce()
    {
        AssetPool pool = Filled(3);
        AssetToken[] tokens = [pool.Take(), pool.Take(), pool.Take()];
        Assert.Equal(["Crate 0000", "Crate 0001", "Crate 0002"], tokens.Select(token => token.Name));
        Assert.All(tokens, token => Assert.True(token.AssetTransform!.Parent == null && !token.AssetSceneObject!.ActiveSelf));
        Assert.Equal("Asset Pool: Crate exhausted all 3 instances. Build larger pools or return some earlier.", Assert.Throws<InvalidOperationException>(pool.Take).Message);

        tokens[2].AssetSceneObject!.SetActive(true);
        tokens[2].Return();
        tokens[2].Return();
        tokens[0].Return();
        pool.Return(Filled(1).Take());
        pool.Return(AssetToken.InstantiateFromReference(pool, Template, AssetToken.FreeStanding));

        Assert.Equal((2, 1, 3), (pool.FreeInstances, pool.UsedInstances, pool.HighWatermark));
        Assert.Equal((m_Store, false, true), (tokens[2].AssetTransform!.Parent, tokens[2].AssetSceneObject!.ActiveSelf, tokens[2].ReturnedToPool));
        Assert.Equal((1, 1), tokens[2].GetCachedComponent<PooledCrate>()!.Told);
        Assert.Equal([tokens[2], tokens[0]], [pool.Take(), pool.Take()]);
    }

    [Fact]
    public void ADestroyedInstanceIsReportedWithItsTaker()
    {
        AssetPool pool = Filled(1);
        pool.DebugLostAssets = true;
        AssetToken token = pool.Take();
        token.AssetSceneObject!.Destroy();
        token.Return();

        Assert.EndsWith("1 Assets are being destroyed instead of being returned to the pool which is very bad!", Assert.Throws<InvalidOperationException>(pool.Take).Message);
        Assert.Contains("AssetPoolTests.cs(", token.DebugTakenStackTrace.Split('\n')[0]);
        ExpectError("Instance 0 Taken At: Crate 0000 - " + token.DebugTakenStackTrace);
    }

    [Fact]
    public void AGrowingPoolMakesOneInstanceForEachTakeAndShrinksOnlyByWhatIsFree()
    {
        var pool = new AssetPool(Template, 0, m_Store, autoGrowMode: true);
        AssetToken[] tokens = [pool.Take(), pool.Take(), pool.Take()];
        Assert.Equal((3, 3), (pool.ActualInstances, pool.TargetInstanceCount));

        SceneObject first = tokens[0].AssetSceneObject!;
        tokens[0].Return();
        pool.TargetInstanceCount = 1;
        pool.UpdateInstanceCountImmediately();
        Assert.Equal((2, true, "(Null Asset)", "Crate 0000"), (pool.ActualInstances, first == null, tokens[0].Name, tokens[0].PreviousName));

        Routine shrinking = Spawn<PooledCrate>().StartRoutine(pool.UpdateInstanceCount(YieldTimer.NeverYield))!;
        Step(3);
        Assert.False(shrinking.IsDone);
        tokens[1].Return();
        Step();
        Assert.Equal((true, 1), (shrinking.IsDone, pool.ActualInstances));
    }

    [Fact]
    public void FillingKeepsToItsBudgetWithRoomForTheSlowestStep()
    {
        var factory = new DefaultAssetFactory(Template, token => Clock.Advance(token.Instance == 0 ? 0.004 : 0.002));
        var pool = new AssetPool(factory, "Slow", 5, m_Store, autoGrowMode: false);
        List<float> progress = [];

        Spawn<PooledCrate>().StartRoutine(pool.UpdateInstanceCount(new YieldTimer(0.01f), progress.Add));
        Assert.Equal(2, pool.ActualInstances);
        Step();
        Assert.Equal(4, pool.ActualInstances);
        Step();

        Assert.Equal([0f, 0.2f, 0.4f, 0.6f, 0.8f], progress);
        Assert.Equal([40, 20, 120, 24], new[] { pool.MaxAssetCreateTime, pool.GetAssetLoadTime(4), pool.TotalAssetCreateTime, pool.AverageCreateTime }.Select(time => (int)MathF.Round(time * 1e4f)));
    }

    [Fact]
    public void ComponentsAndPlainAssetsArePooledToo()
    {
        AssetToken crate = new AssetPool(Template.GetComponent<PooledCrate>()!, 0, m_Store, autoGrowMode: true).Take();
        Assert.Same(crate.AssetSceneObject, crate.GetAsset<PooledCrate>()!.SceneObject);
        Assert.Throws<InvalidCastException>(crate.GetAsset<SceneObject>);

        var rules = new AssetPool(new SnapRule { Name = "Rule" }, 0, m_Store, autoGrowMode: true);
        AssetToken token = rules.Take();
        SnapRule rule = token.GetAsset<SnapRule>()!;
        token.Return();
        Assert.Equal(("Rule 0000", null, 1), (rule.Name, token.AssetSceneObject, rules.FreeInstances));
        rules.Destroy();
        Assert.True(rule == null && rules.ActualInstances == 0);

        Assert.Equal(["Crate 0000", "Lid 0001"], new[] { Template, Template.Transform.Find("Lid")!.SceneObject }
            .Select(template => AssetToken.InstantiateFromReference(null, template, AssetToken.FreeStanding).Name));
        Assert.Equal("Expected non null asset", Assert.Throws<ArgumentException>(() => new AssetToken(rules, rule!, 0)).Message);
    }

    [Fact]
    public void AManagerLendsWhatItHasAndTakesQueuedInstancesBackInItsNextFrame()
    {
        CrateYard yard = Yard();
        (AssetToken first, AssetToken second) = (yard.TakeObject(0)!, yard.TakeObject(0)!);
        Assert.Null(yard.TakeObject(0));
        Assert.Equal("Out", first.AssetTransform!.Parent!.Name);

        Assert.Equal([true, false, false], [yard.ReturnObjectDelay(first.AssetSceneObject), yard.ReturnObjectDelay(first.AssetSceneObject), yard.ReturnObject(yard.SceneObject)]);
        yard.CLearAll();
        Assert.True(yard.ReturnObject(second));
        Assert.Same(second, yard.TakeObject(0));
        Step();

        Assert.Equal([(1, 1), (2, 1)], new[] { first, second }.Select(token => token.GetCachedComponent<PooledCrate>()!.Told));
    }

    [Fact]
    public void TakingAndReturningAllocateNothing()
    {
        (AssetPool pool, CrateYard yard) = (Filled(20), Yard());
        var tokens = new AssetToken[20];
        long before = 0;
        for (int round = 0; round < 4; round++)
        {
            // The first round lets the scene's own lists reach their length.
            before = round == 1 ? GC.GetAllocatedBytesForCurrentThread() : before;
            for (int i = 0; i < tokens.Length; i++)
            {
                tokens[i] = pool.Take();
                tokens[i].AssetSceneObject!.SetActive(true);
                yard.TakeObject()?.AssetSceneObject!.SetActive(true);
            }

            foreach (AssetToken token in tokens)
            {
                token.Return();
            }

            yard.CLearAll();
            Step();
        }

        Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());
    }

    [Theory]
    [InlineData("3.9", 3)]
    [InlineData("much", 1)]
    public void TheHeapGrowsByTheWholeMegabytesThatWereTyped(string typed, int megabytes)
    {
        PreAllocateComponent component = Spawn<PreAllocateComponent>();
        int closed = 0;
        component.m_PreallocMegabytes = 1;
        component.ShowDebugWindow(() => closed++);
        component.TextEntryAllocate = typed;

        long before = GC.GetAllocatedBytesForCurrentThread();
        component.CloseAndAllocate();

        Assert.Equal(typed == "much" ? 0 : megabytes, (GC.GetAllocatedBytesForCurrentThread() - before) >> 20);
        Assert.Equal((megabytes, false, 1), (component.m_PreallocMegabytes, component.IsDebugWindowShown, closed));
    }

    private AssetPool Filled(int count)
    {
        var pool = new AssetPool(Template, count, m_Store, autoGrowMode: false);
        pool.UpdateInstanceCountImmediately();
        return pool;
    }

    private CrateYard Yard()
    {
        AddFile("test/yard.object", """
            {
              "components": { "CrateYard": { "m_PoolTemplate": ["test/crate", "test/crate"], "m_PoolCount": 2, "m_StoreTransform": "./In", "m_ActiveTransform": "./Out" } },
              "children": [{ "name": "In" }, { "name": "Out" }],
            }
            """);
        CrateYard yard = Content.Load<CrateYard>("test/yard")!.Copy();
        Step();
        return yard;
    }

    private sealed class CrateYard : PoolManagerBase<CrateYard>;

    private sealed class PooledCrate : Component, IAssetTokenMessages
    {
        public (int Taken, int Returned) Told { get; private set; }

        public void OnTakenFromPool() => Told = (Told.Taken + 1, Told.Returned);

        public void OnReturnToPool() => Told = (Told.Taken, Told.Returned + 1);
    }
}
