namespace Tests;

/// <summary>How one run through a level went.</summary>
public sealed class Outing
{
    public bool Finished { get; set; }

    /// <summary>For each fall that he did not mean, the row that he last stood on.</summary>
    public List<int> Falls { get; } = [];

    /// <summary>The rows of the checkpoints from which he was made to go on.</summary>
    public List<int> Resumed { get; } = [];

    /// <summary>On the game's clock: a tutorial slows a level down only once, and makes it no longer.</summary>
    public float Seconds { get; set; }

    /// <summary>The most seconds that passed without a checkpoint.</summary>
    public float LongestStretch { get; set; }

    public int Coins { get; set; }

    /// <summary>Measured only when it is asked for.</summary>
    public FrameLoad WorstFrame { get; } = new();

    /// <summary>The dangers that were out of view too long, in a tall window.</summary>
    public List<string> Surprises { get; init; } = [];

    public bool Flawless => Finished && Falls.Count == 0;

    /// <summary>As in "12 (3x), 40", the worst first.</summary>
    public static string RowsOfFalls(IEnumerable<Outing> outings) => string.Join(", ", outings.SelectMany(outing => outing.Falls)
        .CountBy(row => row).OrderByDescending(row => row.Value).Take(5).Select(row => row.Value > 1 ? $"{row.Key} ({row.Value}x)" : $"{row.Key}"));
}
