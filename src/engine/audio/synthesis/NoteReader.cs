/*
 * Reads a track's words once, in the constructor, so Notes and Beats are complete when it returns.
 * Read splits the lines into words, ReadWord tells bar lines, patterns and notes apart, and
 * TryPlay and TryAddChord append the notes. Beats is the shared clock: a new note starts at it,
 * and it moves on once the whole chord is added. Patterns go back through Read on the same clock.
 * A wrong word ends the reading with a ContentException.
 */
namespace Engine;

/// <summary>Turns the words of one track into notes, and says in which field a word is wrong.</summary>
internal sealed class NoteReader
{
    private const int MiddleC = 60;
    private const int MostRepeats = 999;
    private const double Tolerance = 1e-3;

    /// <summary>Each letter stands at its number of semitones above C.</summary>
    private const string Letters = "C D EF G A B";

    private readonly Composition m_Composition;
    private readonly NoteTrack m_Track;
    private readonly string m_Field;
    private readonly HashSet<string> m_OpenPatterns = [];
    /// <summary>
    /// Index in Notes where the latest chord begins. A '-' lengthens everything from here on; after
    /// a rest it equals Notes.Count, so a '-' then only lets time pass.
    /// </summary>
    private int m_FirstHeld;

    public NoteReader(Composition composition, NoteTrack track, string field)
    {
        (m_Composition, m_Track, m_Field) = (composition, track, field);
        ContentException.Unless(track.Step > 0, $"{field}.Step: must be above 0");
        Read(track.Notes, track.Transpose, $"{field}.Notes");
    }

    public List<WrittenNote> Notes { get; } = [];

    public double Beats { get; private set; }

    /// <summary>The track over and over, until it fills a loop.</summary>
    public List<WrittenNote> RepeatedFor(double beats)
    {
        // A track of 4 beats goes 4 times into a loop of 16. One of 6 rounds to 3 times, which
        // makes 18 beats, and is refused.
        int times = Beats > 0 ? (int)Math.Round(beats / Beats) : 0;
        ContentException.Unless(Math.Abs(times * Beats - beats) < Tolerance, $"{m_Field}.Notes: {Beats:0.##} beats do not fill a loop of {beats:0.##}");
        var repeated = new List<WrittenNote>(Notes.Count * times);
        for (int time = 0; time < times; time++)
        {
            foreach (WrittenNote note in Notes)
            {
                repeated.Add(note with { Beat = note.Beat + time * Beats });
            }
        }

        return repeated;
    }

    /// <summary>Takes a sign and the number after it off the end of a word.</summary>
    private static int? CutNumber(ref string word, char sign)
    {
        int at = word.LastIndexOf(sign);
        if (at < 0 || !int.TryParse(word.AsSpan(at + 1), out int number))
        {
            return null;
        }

        word = word[..at];
        return number;
    }

    /// <summary>
    /// The gaps in Letters keep each index a count of semitones: A4 is 9 + 12 * 5 = 69. A sharp or
    /// flat reads the plain note and shifts it by one, so Cb4 is 59. Null means that the name is no
    /// key.
    /// </summary>
    private static int? KeyOf(string name) => name switch
    {
        "x" => MiddleC,
        [>= 'A' and <= 'G' and var letter, >= '0' and <= '8' and var octave] => Letters.IndexOf(letter) + 12 * (octave - '0' + 1),
        [>= 'A' and <= 'G' and var letter, '#' or 'b', var octave] => KeyOf($"{letter}{octave}") + (name[1] == '#' ? 1 : -1),
        _ => null,
    };

    private void Read(string[] lines, int transpose, string field)
    {
        foreach (string written in string.Join(' ', lines).Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            string word = written;
            // The count is cut first, so it has to stand last: 'C4^12*2' is C4 an octave up,
            // twice.
            int times = CutNumber(ref word, '*') ?? 1;
            int shift = transpose + (CutNumber(ref word, '^') ?? 0);
            if (times is < 1 or > MostRepeats)
            {
                throw new ContentException($"{field}: '{written}' must be played 1 to {MostRepeats} times");
            }

            for (int time = 0; time < times; time++)
            {
                ReadWord(word, shift, field);
            }
        }
    }

    private void ReadWord(string word, int transpose, string field)
    {
        if (word == "|")
        {
            double bars = Beats / m_Composition.BeatsPerBar;
            if (Math.Abs(bars - Math.Round(bars)) > Tolerance)
            {
                throw new ContentException($"{field}: a bar line stands in the middle of bar {(int)bars + 1}");
            }
        }
        else if (m_Composition.Patterns.TryGetValue(word, out string[]? pattern))
        {
            // The set holds only the patterns being read at this moment. Taking the name out
            // afterwards lets a pattern return later in the track, while one that contains itself
            // is caught before it recurses forever.
            ContentException.Unless(m_OpenPatterns.Add(word), $"{field}: the pattern '{word}' plays itself");
            Read(pattern, transpose, $"Patterns[{word}]");
            m_OpenPatterns.Remove(word);
        }
        else
        {
            string[] shares = word.Split(',');
            foreach (string share in shares)
            {
                // With a Step of 0.5, 'C4,E4' gives each share 0.25 beats.
                if (!TryPlay(share, (double)m_Track.Step / shares.Length, transpose))
                {
                    throw new ContentException($"{field}: '{word}' is neither a note nor a pattern");
                }
            }
        }
    }

    private bool TryPlay(string word, double beats, int transpose)
    {
        if (word == "-")
        {
            for (int i = m_FirstHeld; i < Notes.Count; i++)
            {
                Notes[i] = Notes[i] with { Beats = Notes[i].Beats + beats };
            }
        }
        else
        {
            m_FirstHeld = Notes.Count;
            if (word != "." && !TryAddChord(word, beats, transpose))
            {
                return false;
            }
        }

        Beats += beats;
        return true;
    }

    private bool TryAddChord(string word, double beats, int transpose)
    {
        float strength = word.EndsWith('!') ? 1.4f : word.EndsWith('?') ? 0.55f : 1;
        string[] sung = word.TrimEnd('!', '?').Split(':', 2);
        string vowels = sung.Length == 2 ? sung[1] : "";
        foreach (string note in sung[0].Split('+'))
        {
            string[] ends = note.Split('>', 2);
            // Without a '>' both ends are the same text, so the key stays put.
            if (KeyOf(ends[0]) is not int from || KeyOf(ends[^1]) is not int to || !Mouth.CanSay(vowels))
            {
                return false;
            }

            // The count since m_FirstHeld is the note's place in its chord: the first is on time,
            // the third comes two Strums late.
            Notes.Add(new WrittenNote(Beats, beats, (Notes.Count - m_FirstHeld) * m_Track.Strum, from + transpose, to + transpose, strength, vowels));
        }

        return true;
    }
}
