/*
 * Books the time and the events of a play-through twice, for the whole and for the current planet,
 * and writes a diary as it goes. Pastime and TurnTo have to be set before Pass, which books the
 * seconds under both. Dispose closes the diary and writes figures.txt, with a column for each
 * planet and one for all.
 */
using System.Globalization;

namespace Tests;

/// <summary>The diary of a play-through and its figures by planet, kept below artifacts/playthrough.</summary>
public sealed class Logbook : IDisposable
{
    private readonly OrderedDictionary<string, Figures> m_Planets = [];
    private readonly Queue<string> m_LastLines = [];
    private readonly StreamWriter m_Diary;
    /// <summary>
    /// Takes what comes before the first TurnTo. It is not in m_Planets, so that part shows up
    /// under "All" alone.
    /// </summary>
    private Figures m_Planet = new();
    private double m_Seconds;

    public Logbook()
    {
        Directory.CreateDirectory(Folder);
        // Flushed line by line, so the diary is there to read even when the run breaks off. A
        // diary from an earlier run is overwritten.
        m_Diary = new StreamWriter(Path.Join(Folder, "diary.txt")) { AutoFlush = true };
    }

    /// <summary>The tests run in artifacts/bin/Tests/release.</summary>
    public static string Folder { get; } = Path.GetFullPath(Path.Join(AppContext.BaseDirectory, "../../../playthrough"));

    public Figures Whole { get; } = new();

    /// <summary>Seconds since his last step; none in a level.</summary>
    public double Waited { get; private set; }

    public Pastime Pastime { get; set; }

    public string LastLines => string.Join('\n', m_LastLines);

    /// <summary>All that follows goes to this planet's account.</summary>
    public void TurnTo(string planet)
    {
        // Does nothing for a planet that has an account, so a return to it adds to the old
        // figures.
        m_Planets.TryAdd(planet, new Figures());
        m_Planet = m_Planets[planet];
    }

    public void Pass(double seconds)
    {
        m_Seconds += seconds;
        // A wait runs on through changes of pastime or planet until EndWait or a level ends it: 5
        // seconds and then 7 make 12, and the planet current at that moment is charged with all
        // 12.
        Waited = Pastime == Pastime.Levels ? 0 : Waited + seconds;
        foreach (Figures figures in (ReadOnlySpan<Figures>)[Whole, m_Planet])
        {
            figures.Seconds[Pastime] += seconds;
            figures.LongestWait = Math.Max(figures.LongestWait, Waited);
        }
    }

    public void EndWait() => Waited = 0;

    public void Count(string name, int amount = 1)
    {
        Whole.Count(name, amount);
        m_Planet.Count(name, amount);
    }

    public void Write(string line)
    {
        m_LastLines.Enqueue(line);
        // Twelve lines are kept for LastLines; the oldest goes first.
        if (m_LastLines.Count > 12)
        {
            m_LastLines.Dequeue();
        }

        // After 3725.5 seconds the line begins with 1:02:05.5, whatever the culture of the
        // machine.
        m_Diary.WriteLine(string.Create(CultureInfo.InvariantCulture, $"{TimeSpan.FromSeconds(m_Seconds):h\\:mm\\:ss\\.f} {Pastime,-10} {line}"));
    }

    public void Dispose()
    {
        m_Diary.Dispose();
        // The planets come in the order of their first visit and the whole comes last, which must
        // match the headings below. Names of counts are taken from the whole, since Count adds to
        // it each time; a planet without one shows 0.
        Figures[] columns = [.. m_Planets.Values, Whole];
        System.IO.File.WriteAllLines(Path.Join(Folder, "figures.txt"),
        [
            Line("", [.. m_Planets.Keys, "All"]),
            .. Enum.GetValues<Pastime>().Select(pastime => Row($"minutes: {pastime}", figures => figures.Seconds[pastime] / 60, "0.0")),
            Row("share in levels", figures => figures.ShareInLevels, "0 %"),
            Row("share in levels, errands aside", figures => figures.ShareWithoutErrands, "0 %"),
            Row("longest wait, seconds", figures => figures.LongestWait, "0"),
            .. Whole.Counts.Keys.Select(name => Row(name, figures => figures[name], "0")),
        ]);

        string Row(string name, Func<Figures, double> figure, string format) =>
            Line(name, columns.Select(figures => figure(figures).ToString(format, CultureInfo.InvariantCulture)));
    }

    /// <summary>
    /// Names fill 36 places and cells 14, set to the right. Longer text is not cut but pushes the
    /// rest of its line along.
    /// </summary>
    private static string Line(string name, IEnumerable<string> cells) => name.PadRight(36) + string.Concat(cells.Select(cell => cell.PadLeft(14)));
}
