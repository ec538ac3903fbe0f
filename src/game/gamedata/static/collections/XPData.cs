namespace Zimbler.Data;

/// <summary>The experience that each level of the ship asks for.</summary>
[JsonVersion("XPData.v1")]
public sealed class XPData
{
    private int[]? m_ShipXPLevels;

    public int MaxLevel => m_ShipXPLevels?.Length ?? 0;

    /// <summary>Levels count from 1; -1 for one outside the table.</summary>
    public int ShipXPRequired(int level) => level >= 1 && level <= MaxLevel ? m_ShipXPLevels![level - 1] : -1;
}
