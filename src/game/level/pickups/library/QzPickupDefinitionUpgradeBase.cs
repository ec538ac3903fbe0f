namespace Zimbler.Level;

/// <summary>What a kind of pickup gives at one upgrade level.</summary>
public sealed class QzPickupDefinitionUpgradeBase
{
    /// <summary>What the tally adds. With 0 it counts one, and remembers which one it was.</summary>
    public int m_Value;

    /// <summary>Seconds that the timed effect lasts.</summary>
    public float m_Duration;

    /// <summary>Seconds that it lingers after that.</summary>
    public float m_CoolDown;
}
