namespace Engine;

/// <summary>One play of one clip. Voices are reused: tell plays apart by <see cref="Serial"/>, not by the object.</summary>
public sealed class AudioVoice
{
    private float m_VolumeScale;

    /// <summary>Grows with every play.</summary>
    public long Serial { get; private set; }

    public AudioSource Source { get; private set; } = null!;

    public AudioClip Clip { get; private set; } = null!;

    /// <summary>When it begins to sound, on <see cref="Audio.Now"/>'s clock.</summary>
    public double StartTime { get; private set; }

    /// <summary>Seconds into the clip.</summary>
    public double Position { get; private set; }

    public bool IsOneShot { get; private set; }

    public bool IsPaused => Source.IsPaused;

    public bool Loops => !IsOneShot && Source.Loop;

    /// <summary>Clip seconds per real second.</summary>
    public float Rate => Math.Max(Source.Pitch, 0);

    public float Pan => Source.Pan;

    /// <summary>The factor on the samples, with source, distance, groups and listener counted in.</summary>
    public float Gain => m_VolumeScale * Source.Gain;

    internal void Begin(long serial, AudioSource source, AudioClip clip, double startTime, float volumeScale, bool isOneShot)
    {
        Serial = serial;
        Source = source;
        Clip = clip;
        StartTime = startTime;
        Position = clip.NextEntrance();
        IsOneShot = isOneShot;
        m_VolumeScale = volumeScale;
    }

    /// <summary>Answers false once the voice is over.</summary>
    internal bool Advance(double from, double to)
    {
        if (Source == null)
        {
            return false;
        }

        if (IsPaused)
        {
            // A start that is still to come keeps its distance.
            StartTime += StartTime > from ? to - from : 0;
            return true;
        }

        if (to < StartTime)
        {
            return true;
        }

        Position += (to - Math.Max(from, StartTime)) * Rate;
        float length = Clip.Length;
        if (Loops && length > 0)
        {
            Position %= length;
        }

        return Position < length - Time.Tolerance || (Loops && length > 0);
    }
}
