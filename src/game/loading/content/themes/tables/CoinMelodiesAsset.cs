namespace Zimbler.Loading;

/// <summary>The tunes that a theme's coins can play.</summary>
public sealed class CoinMelodiesAsset : Asset
{
    /// <summary>One entry for each <see cref="eMelodyTypes"/>, in its order.</summary>
    public MelodyCollectionWrapper[] m_CoinMelodies = [];

    /// <summary>What a row of plain coins climbs: the planet's scale, from its keynote up. C3 leaves the coin's sound as it is.</summary>
    public MusicalNotes.Pitch[] m_Scale = [];

    private readonly Dictionary<eMelodyTypes, ShuffleBag<CoinMelody>> m_SortedCoinMelodies = [];

    /// <summary>No tune comes again before all others of its type have been heard.</summary>
    public CoinMelody? FindRandomMelody(eMelodyTypes type)
    {
        if (m_CoinMelodies.ElementAtOrDefault((int)type) is not { m_Melodies.Length: > 0 } entry)
        {
            return null;
        }

        if (entry.m_ForceMelody)
        {
            return entry.m_Melodies.ElementAtOrDefault(entry.m_ForcedIndex);
        }

        if (!m_SortedCoinMelodies.TryGetValue(type, out ShuffleBag<CoinMelody>? bag))
        {
            m_SortedCoinMelodies[type] = bag = new ShuffleBag<CoinMelody>(entry.m_Melodies);
        }

        return bag.Next();
    }

    /// <summary>The tunes of one type; one of them can be forced, to try it out.</summary>
    public sealed class MelodyCollectionWrapper
    {
        public bool m_ForceMelody;
        public int m_ForcedIndex;
        public CoinMelody[] m_Melodies = [];
    }
}
