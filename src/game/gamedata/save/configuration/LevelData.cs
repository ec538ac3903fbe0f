namespace Zimbler.Data;

/// <summary>One row of a speed table, found by the level's <see cref="Name"/>.</summary>
[Version(0, 0, 1)]
public sealed class LevelData
{
    public string SectorCode = "";
    public string Name = "";
    public string SectorName = "";
    public string GUID = "";
    public string Level = "";
    public float MinVelocity;
    public float MaxVelocity;
}
