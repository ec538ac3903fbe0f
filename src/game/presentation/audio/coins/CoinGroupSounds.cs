namespace Zimbler.Presentation;

/// <summary>One voice of one part of a melody: a beat for each coin of a group, and then those of the answer.</summary>
public sealed class CoinGroupSounds : Asset
{
    /// <summary>The key that a line of notes gives C1, the lowest pitch.</summary>
    private const int LowestKey = 24;

    [Authored] private AudioMixerGroup? m_AudioMixer;
    [Authored] private float m_Volume = 1;
    [Authored] private int m_Transpose;

    /// <summary>Sounds with a group's last coin.</summary>
    [Authored] private AudioPoolClip m_ResponseMelody = new();
    [Authored] private CoinSoundClip[] m_Notes = [];
    [Authored] private int m_NumberOfCoins = 7;

    /// <summary>The short way to write the beats: a word for each, as in a sound's file, all played by the default clip.</summary>
    [Authored] private string m_Line = "";
    [Authored] private AudioClip? m_DefaultClip;

    public AudioMixerGroup? AudioMixer => m_AudioMixer;

    public float Volume => m_Volume;

    public int Transpose => m_Transpose;

    public AudioPoolClip ResponseMelody => m_ResponseMelody;

    public int NumberOfBeats => m_Notes.Length;

    public int NumberOfCoins => m_NumberOfCoins;

    /// <summary>A beat, rewound and ready to play. The bar length is in seconds, the offset in bars.</summary>
    public CoinSoundClip GetCoinSoundClip(int beat, float barLength, float additionalOffset = 0)
    {
        m_Notes[beat].Initialize(m_Volume, m_Transpose, m_AudioMixer, barLength, additionalOffset);
        return m_Notes[beat];
    }

    protected override void OnLoaded()
    {
        if (m_Line != "")
        {
            ContentException.Unless(m_DefaultClip != null, "m_Line: a line of notes needs an m_DefaultClip");
            m_Notes = Array.ConvertAll(NoteLine.Read(m_Line, stepsPerBar: m_NumberOfCoins, nameof(m_Line)), notes =>
                new CoinSoundClip { m_Notes = Array.ConvertAll(notes, NoteOf) });
        }
    }

    private CoinSoundClip.Note NoteOf(NoteLine.Entry written)
    {
        var pitch = (MusicalNotes.Pitch)(written.Key - LowestKey);
        ContentException.Unless(Enum.IsDefined(pitch), "m_Line: a melody reaches from C1 to B6");
        return new CoinSoundClip.Note { Clip = m_DefaultClip, Volume = written.Strength, Pitch = pitch, OffsetFraction = written.Offset };
    }
}
