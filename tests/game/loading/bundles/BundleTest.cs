using System.Text;

namespace Tests;

/// <summary>A bundle manager with a server of prepared replies.</summary>
public abstract class BundleTest : WorldTest
{
    protected const string Server = "https://bundles.example.org";

    protected BundleTest() => Bundles = Spawn<AssetBundleManager>();

    protected static MemoryHttp Network => (MemoryHttp)World.Doors.Http;

    protected AssetBundleManager Bundles { get; set; }

    protected NimbralManifest Manifest { get; } = new();

    /// <summary>The last step of every address that was asked for.</summary>
    protected static string[] Asked => [.. Network.Requests.Select(request => request.Url.Split('/')[^1])];

    protected static string UrlOf(string name) => AssetBundleManager.GetSourceAssetBundleURL(Server) + name;

    protected static void Serve(string name, string text) => Network.Replies[UrlOf(name)] = new HttpReply(200, Encoding.UTF8.GetBytes(text));

    protected static void ServeFiles(string name, Dictionary<string, string> files) => Network.Replies[UrlOf(name)] = new HttpReply(200, BundleArchive.Pack(files));

    /// <summary>Serves a bundle with one template, "thing", which has the bundle's name.</summary>
    protected void Offer(string name, params string[] dependencies)
    {
        ServeFiles(name, new() { [$"{name}/thing.object"] = $$"""{ "name": "{{name}}" }""" });
        Manifest.BundleDependencies = [.. Manifest.BundleDependencies, new(name, dependencies)];
    }

    /// <summary>Brings the manager to where it has <see cref="Manifest"/> from the server, and forgets that request.</summary>
    protected void Connect()
    {
        Serve(NimbralManifest.FileName, System.Text.Json.JsonSerializer.Serialize(Manifest));
        Initialize();
        RunUntil(() => Bundles.AssetBundleManifestObject != null);
        Network.Requests.Clear();
    }

    protected void Initialize(string password = "secret")
    {
        Step();
        Bundles.CDNServer = new() { url = Server, username = "zoë", password = password };
        Bundles.Initialize(AssetBundleManager.ServerType.LiveServer, useOfflineManifest: false);
    }

    /// <summary>Steps until it is done, and on until its queue has called back.</summary>
    protected T Finish<T>(T? operation)
        where T : AssetBundleLoadOperation
    {
        RunUntil(() => operation!.IsDone, seconds: 1f);
        Step(3);
        return operation!;
    }

    protected int References(string name) => Bundles.GetLoadedAssetBundle(name, out _)?.m_ReferencedCount ?? 0;
}
