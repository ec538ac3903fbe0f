namespace Zimbler.Loading;

/// <summary>A level's bundle, and the place in the first solar system that makes it worth fetching.</summary>
public sealed class DownloadInfo
{
    public string bundleName = "";

    /// <summary>Counted from 1.</summary>
    public int planetThatStart;

    /// <summary>Counted from 1.</summary>
    public int sectorThatStart;

    /// <summary>None before the first try and after a failure.</summary>
    public DownloadAssetBundle? Job { get; internal set; }

    /// <summary>The real time before which it is not tried again.</summary>
    internal double RetryAt { get; set; }
}
