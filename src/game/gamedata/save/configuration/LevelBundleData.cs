namespace Zimbler.Data;

/// <summary>The bundle and scene to load in place of the level whose name is <see cref="id"/>.</summary>
[Version(0, 0, 1)]
public sealed class LevelBundleData
{
    public string id = "";
    public string bundleName = "";
    public string path = "";
}
