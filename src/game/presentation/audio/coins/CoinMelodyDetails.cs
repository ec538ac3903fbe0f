namespace Zimbler.Presentation;

/// <summary>A melody, and when it is played.</summary>
public struct CoinMelodyDetails
{
    public CoinMelody? m_Melody;
    public eMelodyTypes m_Type;

    public override readonly string ToString() => m_Melody == null ? "" : m_Melody.Name;
}
