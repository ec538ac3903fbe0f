/*
 * Plays the game against a real loopback server, from the first request to a finished level. The
 * constructor boots once to pack the bundles, takes the first two levels out of the shipped files,
 * points the settings at the server and kills the player, so each test starts its own boot. Tests
 * set a reply in Faults before booting and call Behave to return the server to normal. Dispose
 * finally searches the log for the credentials.
 */
using System.Text;
using static Tests.LoopbackServer;
using static Zimbler.Loading.AssetBundleManager;

namespace Tests;

/// <summary>The whole game without its first two levels, and a real server that has what the packer made of them.</summary>
public sealed class DownloadTests : GameTest
{
    private const string Level = FirstLevelScene;
    private const string NextLevel = "solarsystem01-world1-level1";
    /// <summary>
    /// Basic authentication joins name and password with a colon. A colon within the password has
    /// to survive that, since only the first one separates the two.
    /// </summary>
    private const string Password = "pink:frosting";

    private static readonly byte[] s_WebPage = "<html><body>Welcome to the hotel's network!</body></html>"u8.ToArray();

    private readonly MemoryDataFolder m_Packed = new();
    private readonly LoopbackServer m_Server;

    public DownloadTests()
    {
        Player.FramesPerSecond = 30f;
        Player.Boot();
        KestraneSaveFile.Instance.Save();
        // Packing has to come before the level files are taken away below, or there would be
        // nothing to pack for them.
        BundlePacker.Pack(m_Packed);

        AssetBundle.ShippedFilesAt([$"levels/{Level}", $"levels/{NextLevel}"]).ToList().ForEach(file => Files.Write(file, null));
        World.Doors.Http = m_Server = new LoopbackServer(m_Packed, "zoë", Password);
        Dictionary<string, string> settings = ((MemoryDevice)World.Doors.Device).EnvironmentVariables;
        settings["ZIMBLER_SERVER_ASSETBUNDLE_SERVERTYPE"] = "LiveServer";
        settings["ZIMBLER_SERVER_ASSETBUNDLE_USELOCALMANIFEST"] = "false";
        settings["ZIMBLER_SERVER_ASSETBUNDLE_URL"] = m_Server.Url;
        settings["ZIMBLER_SERVER_ASSETBUNDLE_USERNAME"] = "zoë";
        settings["ZIMBLER_SERVER_ASSETBUNDLE_PASSWORD"] = Password;
        Player.Kill();
        Variant.Current.Apply();
    }

    private static AssetBundleManager Bundles => AssetBundleManager.Instance;

    private static IReadOnlyList<string> Cached => DataFolder.List(BundleCache.Folder);

    private static string OnServer(string file) => $"{Utility.GetPlatformForAssetBundles()}/{file}";

    public override void Dispose()
    {
        m_Server.Dispose();
        string header = GetRequestHeaderAuthentication("zoë", Password);
        base.Dispose();
        // The header carries the password in encoded form, which a search for the plain text would
        // miss. The check comes after base.Dispose, so messages logged during the teardown count
        // as well.
        Assert.DoesNotContain(Logged, entry => entry.Message.Contains(Password) || entry.Message.Contains(header));
    }

    [Journey(EnglishOnly = true)]
    public void TheIndicatorTurnsWhileLevelsArrive()
    {
        m_Server.Faults[NextLevel] = new Reply(Midway: Midway.Stall);
        Player.Boot();
        Picture("aboard");
        Transform spinner = DownloadRuntimeScreen.Instance.Transform.FindInChildren("Spinner")!;
        Quaternion before = spinner.LocalRotation;
        Player.Wait(0.3f);
        Assert.NotEqual(before, spinner.LocalRotation);
        // Level has arrived and NextLevel hangs halfway through its reply, and one of two makes
        // 50%.
        Assert.Equal("50%", Player.Read("Downloading"));

        Player.GoDown();
        Player.WaitUntil(() => Game.state == GameController.State.Intro);
        Player.Wait(1f);
        Picture("in a level");

        m_Server.Behave();
        Player.Wait(0.5f);
        Assert.DoesNotContain(Player.Texts, text => text.EndsWith('%'));
        Assert.Equal(LoadedState.InMemory, Bundles.GetLoadedState(NextLevel));
    }

    [Fact]
    public void TheDescentSaysThatItsLevelIsStillOnTheWay()
    {
        m_Server.Faults[Level] = new Reply(Midway: Midway.Stall);
        Player.Boot();
        Player.GoDown();
        Player.WaitFor<TeleportDownHUD>();
        Player.WaitUntil(() => Player.Read("Step") == "Fetching the level…");

        m_Server.Behave();
        Player.WaitUntil(() => Player.Read("Step") == "Loading the level…");
        Player.WaitUntil(() => Player.Read("Step") == "Beaming down…");
    }

    [Fact]
    public void ALevelThatArrivedInTheBackgroundIsPlayedToItsFinish()
    {
        Player.Boot();
        Assert.Equal([NimbralManifest.FileName, Level, NextLevel], m_Server.Asked);

        Player.GoDown();
        Player.WaitUntil(() => Game.state == GameController.State.LevelGameplay);
        Player.FramesPerSecond = 60f;
        Player.PlayToFinish();
        // The manifest and the two levels were the only requests of the boot; playing must not add
        // a fourth.
        Assert.Equal(3, m_Server.Asked.Count);
    }

    [Fact]
    public void TheCacheAnswersUntilTheHashChangesOrItsFileIsDamaged()
    {
        Assert.Equal(1, RequestsOfARun());
        Assert.Equal(0, RequestsOfARun());

        var manifest = new NimbralManifest(Encoding.UTF8.GetString(m_Packed.Read(OnServer(NimbralManifest.FileName))!));
        // The first entry for a name counts, so the made-up hash goes in front of the real one.
        // The archive stays the same, which leaves the hash as the only reason for the new
        // request.
        manifest.BundleHashes = [new(Level, new string('7', 32)), .. manifest.BundleHashes];
        manifest.SaveNimbralManifest(m_Packed, OnServer(NimbralManifest.FileName));
        Assert.Equal(1, RequestsOfARun());
        // The file for the new hash replaces the old one: there is still one for each of the two
        // levels.
        Assert.Equal(2, Cached.Count);

        Cached.ToList().ForEach(file => DataFolder.Replace(file, Damaged(DataFolder.ReadBytes(file)!)));
        Assert.Equal(1, RequestsOfARun());

        // Makes one whole run up to the loaded level and counts the requests for Level alone, so
        // those for the manifest and NextLevel do not matter.
        int RequestsOfARun()
        {
            m_Server.Asked.Clear();
            Player.Launch(Level);
            Player.WaitUntil(() => Track != null && Track.LevelLoaded);
            Player.Quit();
            return m_Server.Asked.Count(file => file == Level);
        }
    }

    [Theory]
    [InlineData("cut short", "Failed downloading bundle")]
    [InlineData("stalled", "timed out")]
    [InlineData("401", "401 Unauthorized")]
    [InlineData("404", "404 NotFound")]
    [InlineData("500", "500 InternalServerError")]
    [InlineData("damaged", "is not a valid asset bundle")]
    [InlineData("web page", "is not a valid asset bundle")]
    [InlineData("escaping", "is not a valid asset bundle")]
    [InlineData("swelling", "is not a valid asset bundle")]
    [InlineData("too long", "The reply is too large.")]
    public void ABadDownloadHarmsNothingAndCanBeTriedAgain(string fault, string error)
    {
        byte[] archive = m_Packed.Read(OnServer(Level))!;
        // "escaping" adds a path that leads out of the folder. "swelling" adds blanks that pack
        // very small but fill LargestContent by themselves, so the other files push the total over
        // it. "too long" is one byte over the limit for a reply. Any other name is a status code,
        // sent with a web page as its body.
        m_Server.Faults[Level] = fault switch
        {
            "cut short" => new Reply(Midway: Midway.HangUp),
            "stalled" => new Reply(Midway: Midway.Stall),
            "damaged" => new Reply(Body: Damaged(archive)),
            "web page" => new Reply(Body: s_WebPage),
            "escaping" => new Reply(Body: With(archive, "../../comp.sav", "planted")),
            "swelling" => new Reply(Body: With(archive, "levels/blank.json", new string(' ', BundleArchive.LargestContent))),
            "too long" => new Reply(Body: new byte[SystemHttp.LargestReply + 1]),
            _ => new Reply(int.Parse(fault), s_WebPage),
        };
        // Notes every path that is changed from here on and allows the change, so the check below
        // also finds a planted file outside the cache folder.
        List<string> written = [];
        ((MemoryDataFolder)World.Doors.DataFolder).AllowsChange = path =>
        {
            written.Add(path);
            return true;
        };

        Player.FramesPerSecond = 10f;
        Player.Launch(Level);
        Player.WaitFor<ConnectionPopup>();

        Assert.Contains(error, Bundles.GetDownloadError(Level));
        ExpectError(error);
        Assert.Equal(LoadedState.InMemory, Bundles.GetLoadedState(NextLevel));
        // The one cached file is NextLevel, byte for byte as packed: the bad reply was not kept,
        // and it did not disturb its neighbour.
        Assert.Equal(m_Packed.Read(OnServer(NextLevel)), DataFolder.ReadBytes(Assert.Single(Cached)));
        Assert.DoesNotContain(written, path => DataFolder.ReadText(path) == "planted");

        m_Server.Behave();
        Player.Click("Try Again");
        Player.WaitUntil(() => Game.state == GameController.State.LevelGameplay);
        Assert.Equal(2, Cached.Count);
    }

    [Fact]
    public void AWebPageForAManifestStopsTheBootUntilTheServerBehaves()
    {
        m_Server.Faults[NimbralManifest.FileName] = new Reply(Body: s_WebPage);
        Player.Launch();
        Player.WaitUntil(() => Player.CanClick("Restart"));
        // A reply that is no manifest stops the boot instead of falling back to the local one, and
        // without a manifest no level is fetched.
        Array.ForEach(["Could not parse NimbralManifest", "Could not load Nimbral Manifest!", "RESET THE GAME"], error => ExpectError(error));
        Assert.Empty(Cached);

        m_Server.Behave();
        Player.Click("Restart");
        Player.WaitUntil(() => Cached.Count == 2 && InitialLoadingScreen.Instance == null);
    }

    [Fact]
    public void ASilentServerLeavesTimeForTheLocalManifest()
    {
        m_Server.Faults[NimbralManifest.FileName] = new Reply(Midway: Midway.Stall);
        Player.Boot();
        // Unlike a wrong reply, a stalled one times out and leads to the local manifest, early
        // enough for the boot to succeed.
        Assert.Equal(ManifestLoadSteps.StreamingAssets, Bundles.ManifestLoadStep);
    }

    private static byte[] With(byte[] archive, string file, string text) =>
        BundleArchive.Pack(new Dictionary<string, string>(BundleArchive.Read(archive)!) { [file] = text });

    // The archive stays well-formed: only the checksum of its last entry no longer fits.
    private static byte[] Damaged(byte[] archive)
    {
        byte[] damaged = [.. archive];
        // Finds the last entry's header in the ZIP central directory, where the CRC-32 starts at
        // byte 16, and flips one bit of it. The change is made in a copy, because the caller's
        // array is still needed intact.
        damaged[damaged.AsSpan().LastIndexOf("PK\x01\x02"u8) + 16] ^= 1;
        return damaged;
    }
}
