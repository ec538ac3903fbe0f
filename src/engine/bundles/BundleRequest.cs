namespace Engine;

/// <summary>A bundle on its way. Like every operation, it never ends inside the call that makes it.</summary>
public sealed class BundleRequest : Operation
{
    private HttpRequest? m_Transfer;
    private Func<AssetBundle>? m_Open;
    private AssetBundle? m_Bundle;

    private BundleRequest(string url) => Url = url;

    public string Url { get; }

    /// <summary>How much has arrived, from 0 to 1.</summary>
    public float DownloadProgress => IsDone ? 1f : m_Transfer?.Progress ?? 0f;

    /// <summary>Answered by the cache if that holds this version of the address, and else by the server.</summary>
    public static BundleRequest Download(string url, string version, IReadOnlyDictionary<string, string>? headers = null)
    {
        var request = new BundleRequest(url);
        request.Soon(() => request.Fetch(version, headers));
        return request;
    }

    /// <summary>Answered by the archive in the local folder or, where there is none, by the shipped files at or below some paths.</summary>
    public static BundleRequest Local(string url, string name, IReadOnlyList<string> shippedPaths)
    {
        var request = new BundleRequest(url);
        request.Soon(() =>
        {
            if (LocalBundles.Read(name) is { } archive)
            {
                request.Deliver(BundleArchive.Read(archive));
            }
            else
            {
                request.m_Open = shippedPaths.Count > 0 ? () => new AssetBundle(shippedPaths) : null;
                request.Finish(request.m_Open == null ? "There is no such file." : null);
            }
        });
        return request;
    }

    /// <summary>Loads what has arrived. None while it is not there, after an error, and when it is not a valid bundle.</summary>
    public AssetBundle? Open() => m_Bundle ??= m_Open?.Invoke();

    /// <summary>A request that is not done yet ends here, with an error.</summary>
    public void Abort()
    {
        Finish("The request was given up.");
        m_Transfer?.Abort();
    }

    private void Soon(Action work) => World.Post(() =>
    {
        if (!IsDone)
        {
            work();
        }
    });

    private void Fetch(string version, IReadOnlyDictionary<string, string>? headers)
    {
        if (BundleCache.Read(Url, version) is { } cached)
        {
            Deliver(cached);
        }
        else if (!Url.Contains("://", StringComparison.Ordinal))
        {
            Finish("There is no server.");
        }
        else
        {
            m_Transfer = Http.Get(Url, headers);
            m_Transfer.Completed += _ => OnTransferred(m_Transfer, version);
        }
    }

    private void OnTransferred(HttpRequest transfer, string version)
    {
        m_Transfer = null;
        if (transfer.Error != null)
        {
            Finish(transfer.Error);
            return;
        }

        Dictionary<string, string>? files = BundleArchive.Read(transfer.Body);
        if (files != null)
        {
            BundleCache.Store(Url, version, transfer.Body);
        }

        Deliver(files);
    }

    private void Deliver(Dictionary<string, string>? files)
    {
        m_Open = files == null ? null : () => new AssetBundle(files);
        Finish();
    }
}
