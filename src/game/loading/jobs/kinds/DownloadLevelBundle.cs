namespace Zimbler.Loading;

/// <summary>The download of a level that the player is waiting for.</summary>
public sealed class DownloadLevelBundle(int jobID, string bundleName, int queue, params int[] dependencies)
    : DownloadAssetBundle(jobID, bundleName, queue, dependencies)
{
    protected override string Noun => "Level Asset Bundle";
}
