/*
 * Covers where the bundle manifest comes from and how it is read: the request to the server, the
 * fallback to the local one, the errors, and the lookups of hashes, dependencies and variants.
 * Most tests set a reply, call Initialize and step until the manager has a manifest or has logged
 * an error.
 */
namespace Tests;

public sealed class ManifestTests : BundleTest
{
    [Theory]
    [InlineData("secret", "Basic em/rOnNlY3JldA==")]
    [InlineData("", null)]
    public void TheServerIsAskedBelowThePlatformsFolderAndToldWhoWeAreOnlyWithBothCredentials(string password, string? authorization)
    {
        Initialize(password);

        var (url, headers) = Assert.Single(Network.Requests);
        Assert.Equal($"{Server}/{Utility.GetPlatformForAssetBundles()}/NimbralManifest.manifest", url);
        Assert.Equal(authorization, headers.GetValueOrDefault("Authorization"));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void AfterAServerWithoutAManifestTheLocalOneIsUsedForTheRestOfTheRun(bool answersWithNothing)
    {
        if (answersWithNothing)
        {
            Serve(NimbralManifest.FileName, "");
        }

        for (int boot = 0; boot < 2; boot++)
        {
            // Taking the manifest away makes the second round wait for a new one. It must come
            // without a second request, as the first failure rules the server out for the run.
            Bundles.AssetBundleManifestObject = null;
            Initialize();
            RunUntil(() => Bundles.AssetBundleManifestObject != null, seconds: 0.1f);
        }

        Assert.Single(Network.Requests);
    }

    /// <summary>
    /// Text that is there but wrong is an error, unlike an empty or missing reply. The last two
    /// cases are valid JSON that lacks the hash list or a single hash.
    /// </summary>
    [Theory]
    [InlineData("<html>")]
    [InlineData("[]")]
    [InlineData("""{ "BundlesWithVariants": [], "BundleDependencies": [] }""")]
    [InlineData("""{ "BundlesWithVariants": [], "BundleDependencies": [], "BundleHashes": [{ "BundleName": "a" }] }""")]
    public void AServersManifestThatDoesNotParseGetsNoFallback(string text)
    {
        Serve(NimbralManifest.FileName, text);
        Initialize();
        Run(1f);

        Assert.Null(Bundles.AssetBundleManifestObject);
        ExpectError("Could not parse NimbralManifest ");
    }

    [Fact]
    public void ALocalFolderWithoutAManifestFailsTheJobAfterItsTime()
    {
        // Gives the local folder a bundle but no manifest, so nothing can answer the job. It must
        // still be waiting at 9.9 seconds and have failed by 10.1, on either side of its timeout
        // of 10.
        World.Doors.LocalBundles.Replace("hats", BundleArchive.Pack(new Dictionary<string, string>()));
        var job = new InitializeAssetBundleManager(timeout: 10f);
        bool failed = false;
        job.OnError += _ => failed = true;
        Spawn<JobHost>().StartRoutine(job.Run());

        Run(9.9f);
        Assert.False(failed);
        Run(0.2f);
        Assert.True(failed);
        ExpectError("Could not load NimbralManifest file");
        ExpectError("Could not load Nimbral Manifest!");
    }

    [Fact]
    public void TheFirstEntryOfANameCountsWhateverItsCase()
    {
        // Asking for "a" finds "A" first, so the hash is ff, or 255, and the later 01 is ignored.
        // The entry whose name is a number does no harm. An unknown name gives hash 0 and an empty
        // list, not null.
        var manifest = new NimbralManifest("""
            { "BundlesWithVariants": [], "BundleDependencies": [{ "BundleName": "A", "Dependencies": ["b"] }],
              "BundleHashes": [{ "BundleName": 7, "Hash": 7 }, { "BundleName": "A", "Hash": "ff" }, { "BundleName": "a", "Hash": "01" }] }
            """);

        Assert.Equal((255, 0), ((int)manifest.GetAssetBundleHash("a"), (int)manifest.GetAssetBundleHash("b")));
        Assert.Equal(["b"], manifest.GetAllDependencies("a"));
        Assert.Empty(manifest.GetAllDependencies("b"));
    }

    [Theory]
    [InlineData("hats.sd", "hd", "hats.sd", false)]
    [InlineData("hats", "hd sd", "hats.hd", false)]
    [InlineData("hats", "", "hats.sd", true)]
    [InlineData("boots", "hd", "boots", false)]
    public void TheBestActiveVariantIsChosen(string name, string active, string chosen, bool warns)
    {
        Bundles.AssetBundleManifestObject = new NimbralManifest { BundlesWithVariants = ["hats.sd", "hats.hd"] };
        // The order of the active variants decides, so "hd sd" picks hats.hd although the manifest
        // lists sd first. Splitting "" gives one empty name that fits no variant; the first listed
        // is then taken, with a warning.
        Bundles.ActiveVariants = active.Split(' ');

        Assert.Equal(chosen, Bundles.RemapVariantName(name));
        Assert.Equal(warns, Logged.Exists(entry => entry.Message.Contains("Ambiguous")));
    }

    [Fact]
    public void LoadsBeforeTheManifestAnswerNothingAndRunInTheirOrderWhenItComes()
    {
        Offer("a");
        Offer("b");
        List<string?> done = [];
        // The null result means that there is no operation to wait for yet, but the request and
        // its callback are kept and run once Connect brings the manifest.
        Assert.Null(Bundles.LoadAssetAsync("b", "thing", typeof(SceneObject), 1, args => done.Add(args.BundleName)));
        Assert.Null(Bundles.LoadAssetBundle("a", 1, args => done.Add(args.BundleName)));
        Assert.Equal((-1, AssetBundleManager.LoadedState.NotLoaded), (Bundles.GetNumDependencies("a"), Bundles.GetLoadedState("a")));
        ExpectError("Please initialize AssetBundleManifest");

        Connect();
        Run(1f);

        Assert.Equal(["b", "a"], done);
    }
}
