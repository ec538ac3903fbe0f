namespace Zimbler.Presentation;

/// <summary>The melodies that a live event puts in place of the theme's.</summary>
public sealed class CoinMelodyProvider : Component
{
    [Authored] private CoinMelodyDetails[] m_CoinMelodies = [];

    /// <summary>The last one of that type, else the last default one.</summary>
    public CoinMelody? CoinMelody(eMelodyTypes type) => Last(type) ?? Last(eMelodyTypes.Default);

    private CoinMelody? Last(eMelodyTypes type) => m_CoinMelodies.LastOrDefault(details => details.m_Type == type).m_Melody;
}
