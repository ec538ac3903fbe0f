namespace Engine;

/// <summary>A clip that is written as notes for instruments. The README of this folder has the format.</summary>
public abstract class Composition : AudioClip
{
    private const float Faintest = 5e-4f;

    /// <summary>Beats a minute.</summary>
    public float Tempo = 60;

    public int BeatsPerBar = 4;

    /// <summary>How much longer the first half of each beat is: 0 is straight, 0.33 a full shuffle.</summary>
    public float Swing;

    /// <summary>The level of the loudest moment in decibels, 0 at most. The tracks' levels only set their balance.</summary>
    public float Peak = -6;

    /// <summary>Seconds for which the room rings on; 0 is no room.</summary>
    public float Room;

    /// <summary>The clip ends with its last step, and what still rings then is heard over its beginning.</summary>
    public bool Loop;

    public Dictionary<string, string[]> Patterns = [];
    public NoteTrack[] Tracks = [];

    private Part[] m_Parts = [];
    private double m_Beats;
    private (int Revision, float Seconds) m_Length;

    public override float Length
    {
        get
        {
            if (m_Length.Revision != SoundRevision)
            {
                m_Length = (SoundRevision, (float)(Loop ? SecondsAt(m_Beats) : SecondsUntilSilence(m_Parts)));
            }

            return m_Length.Seconds;
        }
    }

    internal IEnumerable<WrittenNote> Notes => m_Parts.SelectMany(part => part.Notes);

    protected override int SoundRevision
    {
        get
        {
            int revision = Revision;
            foreach (Part part in m_Parts)
            {
                revision += part.Instrument.Revision;
            }

            return revision;
        }
    }

    protected override void OnLoaded()
    {
        (m_Parts, m_Beats) = ([], 0);
        ContentException.Unless(Tempo > 0 && BeatsPerBar > 0, "Tempo and BeatsPerBar must be above 0");
        ContentException.Unless(Swing is >= 0 and < 1, "Swing: must be from 0 to below 1");
        ContentException.Unless(Peak <= 0, "Peak: above 0 the sound would clip");
        ContentException.Unless(Room >= 0, "Room: must not be below 0");
        int silent = Array.FindIndex(Tracks, track => track.Instrument == null);
        ContentException.Unless(silent < 0, $"Tracks[{silent}].Instrument: a track needs one");

        NoteReader[] read = [.. Tracks.Select((track, i) => new NoteReader(this, track, $"Tracks[{i}]"))];
        double beats = read.Select(reader => reader.Beats).DefaultIfEmpty().Max();
        m_Parts = [.. read.Select((reader, i) => new Part(Tracks[i], Tracks[i].Instrument!, Loop ? reader.RepeatedFor(beats) : reader.Notes))];
        m_Beats = beats;
    }

    protected override short[] Render()
    {
        Part[] parts = m_Parts;
        int ringing = FramesIn(SecondsUntilSilence(parts));
        int frames = Loop ? FramesIn(SecondsAt(m_Beats)) : ringing;
        if (frames == 0)
        {
            return [];
        }

        // So much room at once can set off a collection. Better now, when music is asked for ahead of its scene, than in the middle of that.
        short[]? loop = Loop ? new short[frames * Channels] : null;
        using Scratch whole = new(frames * Channels), note = new(ringing);
        Span<float> samples = whole.Samples;
        foreach (Part part in parts)
        {
            Play(part, note.Samples, samples);
        }

        for (int channel = 0; channel < Channels && Room > 0; channel++)
        {
            new RoomEcho(Room, channel).AddTo(samples, Channels, Loop);
        }

        return ScaledToPeak(samples, loop);
    }

    private void Play(Part part, Span<float> scratch, Span<float> samples)
    {
        float level = AudioMixer.GainOf(part.Track.Level);
        Vector2 sides = Channels == 1 ? Vector2.One : Audio.SidesOf(part.Track.Pan);

        // A piece has thousands of notes, but only a few dozen different ones.
        foreach (IGrouping<Tone, WrittenNote> notes in part.Notes.GroupBy(ToneOf))
        {
            Span<float> played = scratch[..FramesIn(part.Instrument.SecondsOf(notes.Key))];
            part.Instrument.Play(notes.Key, played);
            foreach (WrittenNote note in notes)
            {
                for (int channel = 0; channel < Channels; channel++)
                {
                    Add(played, level * note.Strength * sides[channel], samples, FramesIn(StartOf(note)) * Channels + channel);
                }
            }
        }
    }

    private void Add(ReadOnlySpan<float> played, float gain, Span<float> samples, int at)
    {
        int stride = Channels;
        at %= samples.Length;
        foreach (float sample in played)
        {
            samples[at] += sample * gain;
            at += stride;
            at -= at >= samples.Length ? samples.Length : 0;
        }
    }

    private short[] ScaledToPeak(ReadOnlySpan<float> samples, short[]? scaled)
    {
        float loudest = 0;
        foreach (float sample in samples)
        {
            loudest = MathF.Max(loudest, MathF.Abs(sample));
        }

        float gain = loudest > 0 ? AudioMixer.GainOf(Peak) / loudest : 0;
        scaled ??= new short[LengthHeard(samples, gain)];
        for (int i = 0; i < scaled.Length; i++)
        {
            scaled[i] = ToSample(samples[i] * gain);
        }

        return scaled;
    }

    /// <summary>What is too faint to hear fills a third of the room of most sounds.</summary>
    private int LengthHeard(ReadOnlySpan<float> samples, float gain)
    {
        int length = samples.Length;
        while (length > 0 && MathF.Abs(samples[length - 1] * gain) < Faintest)
        {
            length--;
        }

        return (length + Channels - 1) / Channels * Channels;
    }

    private double SecondsUntilSilence(Part[] parts)
    {
        double end = 0;
        foreach (Part part in parts)
        {
            foreach (WrittenNote note in part.Notes)
            {
                end = Math.Max(end, StartOf(note) + part.Instrument.SecondsOf(ToneOf(note)));
            }
        }

        return end + Room;
    }

    private double StartOf(WrittenNote note) => SecondsAt(note.Beat) + note.Lateness;

    private Tone ToneOf(WrittenNote note) =>
        new(note.Key, note.EndKey, (float)Math.Round(SecondsAt(note.Beat + note.Beats) - SecondsAt(note.Beat), 4), note.Vowels);

    private double SecondsAt(double beat) => (beat + Swing * Math.Abs(beat - Math.Round(beat))) * 60 / Tempo;

    private sealed record Part(NoteTrack Track, Instrument Instrument, List<WrittenNote> Notes);
}
