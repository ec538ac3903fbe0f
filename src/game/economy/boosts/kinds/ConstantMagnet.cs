namespace Zimbler.Economy;

/// <summary>Pulls pickups to the hero all the time.</summary>
public sealed class ConstantMagnet : BoostBase
{
    [Authored] private float m_CoinMagnetRadius;
    [Authored] private float m_CollectableMagnetRadius;
    [Authored] private float m_AttractionStrength;

    public float CoinMagnetRadius => m_CoinMagnetRadius;

    public float CollectableMagnetRadius => m_CollectableMagnetRadius;

    /// <summary>Times the hero's speed.</summary>
    public float AttractionStrength => m_AttractionStrength;
}
