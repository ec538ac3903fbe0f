namespace Zimbler.Presentation;

/// <summary>The tune that coins play: one part for each group that is collected in order, and then from the top.</summary>
public sealed class CoinMelody : Asset
{
    [Authored] private Part[] m_Parts = [];

    public int PartCount => m_Parts.Length;

    public CoinGroupSounds[] this[int part] => m_Parts[part].m_Voices;

    public sealed class Part
    {
        public CoinGroupSounds[] m_Voices = [];
    }
}
