namespace Zimbler.Foundation;

/// <summary>Where a build came from, as written by the service that made it.</summary>
public sealed class BuildInfoManifestData
{
    public string CommitId = "";
    public string Branch = "";
    public string BuildNumber = "";
    public string BuildStartTime = "";
    public string ProjectId = "";
    public string BundleId = "";
    public string EngineVersion = "";
    public string ToolVersion = "";
    public string TargetName = "";
}
