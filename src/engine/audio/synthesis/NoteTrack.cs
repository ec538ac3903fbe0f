namespace Engine;

/// <summary>What one instrument plays in a sound or a piece of music.</summary>
public sealed class NoteTrack
{
    public Instrument? Instrument;

    /// <summary>Decibels, against the other tracks.</summary>
    public float Level;

    /// <summary>-1 is left, 1 is right. Only music has sides.</summary>
    public float Pan;

    /// <summary>Beats for each word of the notes.</summary>
    public float Step = 0.5f;

    /// <summary>Semitones.</summary>
    public int Transpose;

    /// <summary>Seconds from one note of a chord to the next.</summary>
    public float Strum;

    /// <summary>One text, or several that follow each other.</summary>
    public string[] Notes = [];
}
