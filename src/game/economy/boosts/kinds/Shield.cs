namespace Zimbler.Economy;

/// <summary>Takes the first hits of a run.</summary>
public sealed class Shield : BoostBase
{
    [Authored] private int m_ShieldCount = 1;
    [Authored] private float m_ImmunityTime = 0.5f;

    public int ShieldCount => m_ShieldCount;

    /// <summary>Seconds of safety after a hit that it has taken.</summary>
    public float ImmunityTime => m_ImmunityTime;
}
