namespace Zimbler.Presentation;

/// <summary>What one voice plays for one coin. Every play uses this same object, so a coin allocates nothing.</summary>
public sealed class CoinSoundClip
{
    private const float ShortestBar = 0.00001f;

    /// <summary>In the order in which they sound.</summary>
    public Note[] m_Notes = [];

    private float m_Volume;
    private int m_Transpose;
    private AudioMixerGroup? m_AudioMixerGroup;
    private float m_AdditionalOffset;

    /// <summary>Bars played so far.</summary>
    private float m_Head;
    private float m_HeadSpeed;
    private int m_Idx;

    /// <summary>Rewinds the beat. The bar length is in seconds; the offset, in bars, delays all its notes.</summary>
    public void Initialize(float volume, int transpose, AudioMixerGroup? group, float barLength, float additionalOffset)
    {
        m_Volume = volume;
        m_Transpose = transpose;
        m_AudioMixerGroup = group;
        m_AdditionalOffset = additionalOffset;
        m_Idx = 0;
        (m_Head, m_HeadSpeed) = barLength > ShortestBar ? (0, 1 / barLength) : (1, 1);
    }

    /// <summary>Plays at most one note, and answers whether all have sounded.</summary>
    public bool UpdatePlay(float timeFactor)
    {
        if (m_Idx < m_Notes.Length && m_Head >= m_Notes[m_Idx].OffsetFraction + m_AdditionalOffset)
        {
            Note note = m_Notes[m_Idx++];
            if (AudioPoolManager.Instance != null)
            {
                float pitch = PitchConverter.PitchToFraction(note.Pitch, m_Transpose);
                AudioPoolManager.Instance.PlayClip(note.Clip, m_Volume * note.Volume, pitch, loop: false, group: m_AudioMixerGroup);
            }
        }

        m_Head += m_HeadSpeed * timeFactor * Time.DeltaTime;
        return m_Idx >= m_Notes.Length;
    }

    public struct Note()
    {
        public AudioClip? Clip;
        public float Volume = 1;
        public MusicalNotes.Pitch Pitch = MusicalNotes.Pitch.C3;

        /// <summary>Bars after the coin.</summary>
        public float OffsetFraction;
    }
}
