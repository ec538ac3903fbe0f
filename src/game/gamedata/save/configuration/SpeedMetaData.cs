namespace Zimbler.Data;

/// <summary>The speed table of this run. A level that it does not name keeps its own speeds.</summary>
public sealed class SpeedMetaData : SceneSingleton<SpeedMetaData>
{
    private LevelData[] m_LevelData = [];

    /// <summary>Nothing unless exactly one row has the name.</summary>
    public LevelData? GetLevelData(string levelName) =>
        Array.FindAll(m_LevelData, row => row?.Name == levelName) is [LevelData only] ? only : null;

    public void SetLevelData(LevelData[]? rows)
    {
        m_LevelData = rows ?? [];
        SceneObject.MakePersistent();
    }
}
