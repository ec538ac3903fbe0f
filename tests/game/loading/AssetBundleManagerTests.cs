namespace Tests;

public sealed class AssetBundleManagerTests : WorldTest
{
    private readonly AssetBundleManager m_Bundles;

    public AssetBundleManagerTests()
    {
        m_Bundles = Spawn<AssetBundleManager>();
        AddFile("hats/cap.object", """{ "name": "Cap" }""");
    }

    [Fact]
    public void ABarrierCompletesInALaterFrameAfterAllBeforeItEvenIfTheyThrow()
    {
        var order = new List<string?>();
        AssetBundleLoadAssetOperation cap = m_Bundles.LoadAssetAsync("Hats", "cap", typeof(SceneObject), 1, args =>
        {
            order.Add(args.BundleName);
            throw new InvalidOperationException();
        });
        m_Bundles.LoadAssetAsync(null, null, null, 1, args => order.Add(args.BundleName));
        Assert.Empty(order);

        Step(2);
        Assert.Equal(["hats", null], order);
        Assert.Equal("Cap", cap.GetAsset<SceneObject>()!.Name);
        ExpectError("An exception was caught when calling _onComplete for bundle: hats");
    }

    [Fact]
    public void AnErrorIsKeptUntilTheBundleIsAskedForAgainAndCancelledRequestsNeverComplete()
    {
        m_Bundles.LoadAssetAsync("hats", "crown", typeof(SceneObject), AssetBundleManager.AnyQueue);
        Step();
        Assert.Contains("crown", m_Bundles.GetDownloadError("hats"));

        LoadAssetBundleOperation again = m_Bundles.LoadAssetBundle("hats", 0);
        m_Bundles.CancelAllInQueue(0);
        Step(3);
        Assert.Null(m_Bundles.GetDownloadError("hats"));
        Assert.False(again.IsDone);
    }
}
