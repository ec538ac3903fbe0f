namespace Engine;

/// <summary>Reads a line of notes for somebody who plays it step by step, in a tempo that is not known beforehand.</summary>
public static class NoteLine
{
    /// <summary>The notes that begin in each step.</summary>
    public static Entry[][] Read(string line, int stepsPerBar, string field)
    {
        const double Rounding = 1e-6;
        var reader = new NoteReader(new SoundClip { BeatsPerBar = stepsPerBar }, new NoteTrack { Step = 1, Notes = [line] }, field);
        ILookup<int, WrittenNote> steps = reader.Notes.ToLookup(note => (int)(note.Beat + Rounding));
        return
        [
            .. Enumerable.Range(0, (int)Math.Round(reader.Beats))
                .Select(step => steps[step].Select(note => new Entry(note.Key, (float)Math.Max(note.Beat - step, 0), note.Strength)).ToArray()),
        ];
    }

    /// <summary>Keys count semitones, with C4 at 60. The offset is a fraction of the step.</summary>
    public readonly record struct Entry(int Key, float Offset, float Strength);
}
