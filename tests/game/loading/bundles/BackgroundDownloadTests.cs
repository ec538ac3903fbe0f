/*
 * Tests when DownloadRuntimeController fetches the bundles on its list: after planets and sectors
 * open, after failures, and around a lost network or a pause. Begin offers the bundles, connects,
 * unlocks the first planet and creates the controller from a template holding the list. The tests
 * then change progress, replies or reachability and count requests, references and logged jobs.
 */
namespace Tests;

public sealed class BackgroundDownloadTests : BundleTest
{
    private static MemoryDevice Machine => (MemoryDevice)World.Doors.Device;

    private static Planet FirstPlanet => LevelManager.Instance[0][0];

    private int JobsMade => Logged.Count(entry => entry.Message.StartsWith("Downloading asset bundle"));

    [Fact]
    public void ABundleComesOnceItsPlanetAndSectorAreOpenAndACheckoutAsksForNothing()
    {
        // Planets and sectors are counted from 1, so the first entry needs FirstPlanet[1], the
        // second sector. Planet 9 and sector 0 match nothing that is opened here, and their
        // bundles are never asked for.
        Begin(("sector", 1, 2), ("planet", 2, 1), ("nowhere", 9, 1), ("nothing", 1, 0));
        Run(1f);
        Assert.Empty(Asked);

        FirstPlanet[1].PersistentData.SectorUnlocked = true;
        Run(1f);
        Assert.Equal(["sector"], Asked);

        FirstPlanet.Next!.PersistentData.PlanetUnlocked = true;
        Run(1f);
        Assert.Equal(["sector", "planet"], Asked);
    }

    [Fact]
    public void FailuresGiveUpTheirPlacesAndAreTriedAgainAfterAWhile()
    {
        Begin(("a", 1, 1), ("b", 1, 1), ("c", 1, 1));
        Network.Replies.Remove(UrlOf("a"));
        Network.Replies.Remove(UrlOf("b"));
        Run(DownloadRuntimeController.RetrySeconds - 1f, dt: 0.1f);
        Assert.Equal(["a", "b", "c"], Asked);
        Assert.Equal(3, JobsMade);
        ExpectError("Failed downloading bundle");

        Offer("a");
        Offer("b");
        Run(100f, dt: 0.1f);
        // a and b are asked for once more after the retry time, while c, which succeeded, is not.
        Assert.Equal(["a", "b", "c", "a", "b"], Asked);
        Assert.Equal((1, 1, 1), (References("a"), References("b"), References("c")));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void DownloadsRestWithoutANetworkAndDuringAPause(bool paused)
    {
        DownloadRuntimeController downloads = Begin(("a", 1, 1), ("b", 1, 1), ("c", 1, 1));
        Step();
        Machine.Reachability = Reachability.None;
        Run(1f);
        Assert.Equal(0, References("b"));
        if (paused)
        {
            downloads.Pause();
        }

        Machine.Reachability = Reachability.LocalNetwork;
        Run(1f);
        Assert.Equal(paused ? 0 : 1, References("c"));

        // Resume is called in both cases and must change nothing without a pause. Three jobs for
        // three bundles show that no interruption led to a second one.
        downloads.Resume();
        Run(1f);
        Assert.Equal((1, 1, 1, 3), (References("a"), References("b"), References("c"), JobsMade));
    }

    private DownloadRuntimeController Begin(params (string Bundle, int Planet, int Sector)[] entries)
    {
        Array.ForEach(entries, entry => Offer(entry.Bundle));
        Connect();
        LevelManager.Instance.UpdateLocalData(LocalData.GetLocalStaticData(LevelManager.Collection), LevelManager.Instance.InitializeManager);
        FirstPlanet.PersistentData.PlanetUnlocked = true;
        IEnumerable<string> list = entries.Select(entry =>
            $$"""{ "bundleName": "{{entry.Bundle}}", "planetThatStart": {{entry.Planet}}, "sectorThatStart": {{entry.Sector}} }""");
        // The list reaches the controller as serialized data of its template, so it is in place
        // when the copy comes to life.
        AddFile("downloads.object", $$"""{ "components": { "DownloadRuntimeController": { "_downloadInfo": [{{string.Join(',', list)}}] } } }""");
        return Content.Load<DownloadRuntimeController>("downloads")!.Copy();
    }
}
