/*
 * Holds one room's unlock flag and level; either setter marks GameProgress dirty, even for an
 * equal value, and the disk waits for a save.
 */
namespace Zimbler.Data;

/// <summary>The player's state of one room of the ship.</summary>
[Version(0, 0, 1)]
public sealed class ShipRoomUserData : ProgressRecord
{
    [Saved, Version(0, 0, 1)] private bool m_Unlocked;
    [Saved, Version(0, 0, 1)] private int m_CurrentLevel;

    public bool Unlocked
    {
        get => m_Unlocked;
        set => Set(ref m_Unlocked, value);
    }

    public int CurrentLevel
    {
        get => m_CurrentLevel;
        set => Set(ref m_CurrentLevel, value);
    }
}
