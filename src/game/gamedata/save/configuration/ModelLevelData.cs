namespace Zimbler.Data;

/// <summary>The backend's property "ABTestLevels": the levels that the level test replaces.</summary>
[Version(0, 0, 1)]
public sealed class ModelLevelData
{
    public LevelBundleData[]? levels;
}
