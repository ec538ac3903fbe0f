namespace Zimbler.Data;

/// <summary>A table of level speeds, and the test that it belongs to.</summary>
[Version(0, 0, 1)]
public class ModelSpeedData
{
    public LevelData[] data = [];
    public string ABName = "";
    public bool IsABTest;
}
