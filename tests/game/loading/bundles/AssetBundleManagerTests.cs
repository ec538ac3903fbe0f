/*
 * Exercises AssetBundleManager's queues, reference counts, dependencies, cancelling and restart
 * against BundleTest's in-memory server. The constructor prepares two local costume bundles and a
 * small graph of served ones, in which a and b need c, and hen and egg need each other. A test
 * then asks for bundles, steps frames through Finish, Run or RunUntil, and compares callbacks,
 * states, references and requests. Connect has to follow the Offer calls, because it serialises
 * the manifest they fill; it also clears the request list, so Asked starts empty.
 */
using LoadedState = Zimbler.Loading.AssetBundleManager.LoadedState;

namespace Tests;

public sealed class AssetBundleManagerTests : BundleTest
{
    public AssetBundleManagerTests()
    {
        AddFile("costumes/Hats/cap.object", """{ "name": "Cap" }""");
        AddFile("costumes/boots/boot.object", "{}");
        Offer("a", "c");
        Offer("b", "c");
        Offer("c");
        Offer("hen", "egg");
        Offer("egg", "hen");
        Connect();
    }

    [Fact]
    public void ABarrierCompletesInALaterFrameAfterAllBeforeItEvenIfTheyThrow()
    {
        var order = new List<string?>();
        AssetBundleLoadAssetOperation cap = Bundles.LoadAssetAsync("Hats", "cap", typeof(SceneObject), 1, args =>
        {
            order.Add(args.BundleName);
            throw new InvalidOperationException();
        })!;
        // A request without a bundle or an asset loads nothing and only marks a place in the
        // queue. Its callback gets a null bundle name, which is the second element expected in the
        // list.
        AssetBundleLoadOperation? barrier = Bundles.LoadAssetAsync(null, null, null, 1, args => order.Add(args.BundleName));
        Assert.Empty(order);

        Finish(barrier);
        Assert.Equal(["hats", null], order);
        Assert.Equal("Cap", cap.GetAsset<SceneObject>()!.Name);
        ExpectError("An exception was caught when calling _onComplete for bundle: hats");
    }

    [Fact]
    public void WhatAQueueWasAskedForFirstComesFirst()
    {
        List<string?> order = [];
        string[] asked = ["b", "hats", "a", "hen", "c"];
        // hats is local, and c has already come in as a dependency of b, yet both have to wait for
        // the place in which they were asked for.
        Array.ForEach(asked, name => Bundles.LoadAssetBundle(name, 0, done => order.Add(done.BundleName)));

        RunUntil(() => order.Count == asked.Length, seconds: 2f);
        Assert.Equal(asked, order);
    }

    [Fact]
    public void ACostumesFolderIsALocalBundleThatHasItsOwnFilesAndNoOthers()
    {
        Assert.Equal(LoadedState.Cached, Bundles.GetLoadedState("hats"));

        Assert.Null(Finish(Bundles.LoadAssetAsync("hats", "costumes/boots/boot", typeof(SceneObject), 1)).Asset);
        Assert.Equal("Cap", Assert.Single(Finish(Bundles.LoadAllAssetsAsync("hats", typeof(SceneObject), 1)).GetAssets<SceneObject>()!).Name);
        // The synchronous load works because the loads above brought hats into memory. For boots,
        // which nothing has loaded, it returns null and logs an error.
        Assert.NotNull(Bundles.LoadAssetSync("hats", "costumes/Hats/cap", typeof(SceneObject)));
        Assert.Equal(LoadedState.InMemory, Bundles.GetLoadedState("hats"));
        Assert.Empty(Asked);
        Assert.Null(Bundles.LoadAssetSync("boots", "boot", typeof(SceneObject)));
        ExpectError("Expected bundle and dependencies to be loaded");
    }

    [Fact]
    public void AnErrorIsKeptUntilTheBundleIsAskedForAgainAndCancelledRequestsNeverComplete()
    {
        LoadAssetBundleOperation failed = Finish(Bundles.LoadAssetBundle("crowns", AssetBundleManager.AnyQueue));
        Assert.Equal($"Failed downloading bundle crowns from {UrlOf("crowns")}: 404 Not Found", Bundles.GetDownloadError("crowns"));
        Assert.Equal(0f, failed.Progress);
        ExpectError("404");

        // Asking again clears the kept error. The cancel comes before any step, so after a second
        // there is no new error, no callback, and IsDone is still false.
        LoadAssetBundleOperation again = Bundles.LoadAssetBundle("crowns", 0, _ => Assert.Fail("It was cancelled."))!;
        Bundles.CancelAllInQueue(0);
        Run(1f);
        Assert.Null(Bundles.GetDownloadError("crowns"));
        Assert.False(again.IsDone);
    }

    [Fact]
    public void TwoLoadsMakeOneTransferAndHoldOneReferenceEvenIfTheFirstIsCancelled()
    {
        Bundles.LoadAssetBundle("c", 0);
        Bundles.LoadAssetBundle("c", 1);
        AssetBundleLoadOperation? last = Bundles.LoadAssetBundle("c", 2);
        // Queue 0 made the first request, but queues 1 and 2 still wait for the same transfer, so
        // it has to go on.
        Bundles.CancelAllInQueue(0);

        Assert.Null(Finish(last).Error);
        Assert.Equal(["c"], Asked);
        Bundles.UnloadAssetBundle("c");
        Assert.Equal(LoadedState.Cached, Bundles.GetLoadedState("c"));
    }

    [Fact]
    public void ASharedDependencyLeavesWithItsLastUser()
    {
        Finish(Bundles.LoadAssetBundle("a", 0));
        Finish(Bundles.LoadAssetBundle("b", 0));
        Assert.Equal(2, References("c"));

        Bundles.UnloadAssetBundle("a");
        Assert.Equal((0, 1, 1), (References("a"), References("b"), References("c")));
        Bundles.UnloadAssetBundle("b");
        Assert.Equal(LoadedState.Cached, Bundles.GetLoadedState("c"));
    }

    [Fact]
    public void ACircleOfDependenciesLoadsOnceAndUnloadsWhole()
    {
        Assert.Null(Finish(Bundles.LoadAssetBundle("hen", 0)).Error);
        Bundles.UnloadAssetBundle("hen");

        Assert.Equal(["egg", "hen"], Asked.Order());
        Assert.Equal((LoadedState.Cached, LoadedState.Cached), (Bundles.GetLoadedState("hen"), Bundles.GetLoadedState("egg")));
    }

    [Fact]
    public void ADependencyThatFailsFailsTheJobAndARetryCanSucceed()
    {
        // The manager already has its manifest, in which a needs c. Only the reply for c goes, so
        // that request gets a 404 and takes the job for a down with it.
        Network.Replies.Remove(UrlOf("c"));
        Assert.False(RunJob(new DownloadAssetBundle(0, "a", 0)));
        ExpectError("Failed downloading bundle c");

        Offer("c");
        Assert.True(RunJob(new DownloadAssetBundle(0, "a", 0)));
    }

    [Fact]
    public void AnOperationWhoseDependencyWasCancelledFetchesItItself()
    {
        AssetBundleLoadOperation? a = Bundles.LoadAssetBundle("a", 0);
        Assert.Equal("c", Bundles.AlreadyDownloadingOrInQueue("C")!.ActiveBundleName);
        // The dependency c waits in queue 1 although a was asked for in queue 0, so this cancel
        // takes c away and leaves a.
        Bundles.CancelAllInQueue(1);
        Assert.Null(Bundles.AlreadyDownloadingOrInQueue("c"));

        // A later request for it stands behind the operation, and cannot be waited for.
        Bundles.LoadAssetBundle("c", 0);

        Assert.Null(Finish(a).Error);
        Assert.Equal(1, References("c"));
    }

    [Fact]
    public void AJobWaitsForTheManifestAndAsksAgainWhenAnotherGraphCancelsItsQueue()
    {
        Bundles.AssetBundleManifestObject = null;
        var job = new DownloadLevelBundle(0, "c", 0);
        Spawn<JobHost>().StartRoutine(job.Run());
        Run(1f);
        Assert.True(job.IsRunning);

        Bundles.AssetBundleManifestObject = Manifest;
        RunUntil(() => Bundles.AlreadyDownloadingOrInQueue("c") != null);
        new DownloadingService().Cancel();

        RunUntil(() => job.IsComplete, seconds: 1f);
    }

    [Fact]
    public void CancellingOneBundleLeavesTheRestOfItsQueueAndTheProgressNeverGoesDown()
    {
        AssetBundleLoadOperation first = Bundles.LoadAssetBundle("c", 3)!;
        Bundles.LoadAssetBundle("hats", 3);
        AssetBundleLoadOperation last = Bundles.LoadAssetBundle("boots", 3)!;
        Bundles.StartLoadingWatcher();
        // The first sample is taken before the cancel and gives the 0. Dropping c then counts as
        // one of three finished, 1/3, hats makes it 2/3 and boots 1.
        List<float> progress = [Bundles.GetLoadingProgress()];
        Bundles.CancelAssetDownload("C");
        RunUntil(() =>
        {
            progress.Add(Bundles.GetLoadingProgress());
            return last.IsDone;
        });

        Assert.True(first.WasDropped);
        Assert.Equal([0f, 1 / 3f, 2 / 3f, 1f], progress.Distinct());
        Assert.Empty(Asked);
    }

    [Fact]
    public void AQueueThatDoesNotExistIsRefused()
    {
        // Queues are numbered from 0, so the count is the first number out of range. The load
        // throws and the cancel returns, but both log the error, which makes 2.
        Assert.Throws<ArgumentOutOfRangeException>(() => Bundles.LoadAssetBundle("c", Bundles.DownloadQueueCount));
        Bundles.CancelAllInQueue(-1);
        Assert.Equal(2, ExpectError("Invalid queue"));
    }

    [Fact]
    public void AfterARestartTheNewManagerIsServedAndTheOldOnesBundlesAreGone()
    {
        Finish(Bundles.LoadAssetBundle("c", 0));
        Bundles.SceneObject.Destroy();
        Step();
        Assert.Null(Content.Load<SceneObject>("c/thing"));

        Bundles = Spawn<AssetBundleManager>();
        Connect();

        Assert.Equal("c", Finish(Bundles.LoadAssetAsync("c", "thing", typeof(SceneObject), 1)).Asset!.Name);
        // Connect cleared the requests, so an empty list means that the new manager took c from
        // what the old one had cached.
        Assert.Empty(Asked);
    }

    [Fact]
    public void ANameFromOutsideCannotLeadAnywhereElse()
    {
        Finish(Bundles.LoadAssetBundle("../../admin?x", 0));
        // Slashes and the question mark are escaped, which keeps the whole name a single step of
        // the address.
        Assert.Equal(UrlOf("..%2F..%2Fadmin%3Fx"), Assert.Single(Network.Requests).Url);

        Bundles.CDNServer.url = "";
        Bundles.Initialize(useOfflineManifest: true);
        // Without a server, a name that looks like a full address must not be used as one: the
        // load fails and the number of requests stays at 1.
        Assert.EndsWith("There is no server.", Finish(Bundles.LoadAssetBundle("https://elsewhere.example.org/a", 0)).Error);
        Assert.Single(Network.Requests);
        ExpectError("Failed downloading bundle");
    }

    /// <summary>
    /// Steps until the job stops. A failed job is neither running nor complete, so it gives false.
    /// </summary>
    private bool RunJob(Job job)
    {
        Spawn<JobHost>().StartRoutine(job.Run());
        RunUntil(() => !job.IsRunning, seconds: 1f);
        return job.IsComplete;
    }
}
