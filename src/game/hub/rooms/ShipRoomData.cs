namespace Zimbler.Hub;

/// <summary>A room of the ship: the level that opens it and its upgrades.</summary>
[JsonVersion("ShipRoomData.v1")]
public sealed class ShipRoomData
{
    [NotNull, Validate] private RoomIDField? m_RoomID;
    private LevelIndex m_LevelToUnlock;
    [NotNull(Elements = true)] private RoomLevelData[]? m_LevelData = [];

    public RoomID? RoomID => m_RoomID?.RoomID;

    public LevelDefinition LevelToUnlock => m_LevelToUnlock.Definition;

    /// <summary>Entry n is the upgrade from level n to n + 1.</summary>
    public RoomLevelData[] LevelData => Array.ConvertAll(m_LevelData ?? [], upgrade => upgrade ?? new());

    public override string ToString() => RoomID is { } id ? id.ID : "(Missing Name)";

    /// <summary>A level of the galaxy under the keys that room data uses.</summary>
    public struct LevelIndex
    {
        private int m_System;
        private int m_Planet;
        private int m_Sector;
        private int m_Level;

        public readonly LevelDefinition Definition => new(m_System, m_Planet, m_Sector, m_Level);
    }
}
