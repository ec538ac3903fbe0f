namespace Tests;

/// <summary>What a stretch of the play-through took and brought.</summary>
public sealed class Figures
{
    /// <summary>Seconds, by what they were spent on.</summary>
    public Dictionary<Pastime, double> Seconds { get; } = Enum.GetValues<Pastime>().ToDictionary(pastime => pastime, _ => 0.0);

    /// <summary>What he did, met, earned and spent, by name.</summary>
    public SortedDictionary<string, int> Counts { get; } = new(StringComparer.Ordinal);

    /// <summary>The most seconds outside a level in which there was nothing for him to do.</summary>
    public double LongestWait { get; set; }

    public double ShareInLevels => Seconds[Pastime.Levels] / Seconds.Values.Sum();

    /// <summary>Of the time that the game asks for: he is free to leave his errands undone.</summary>
    public double ShareWithoutErrands => Seconds[Pastime.Levels] / (Seconds.Values.Sum() - Seconds[Pastime.Errands]);

    public int this[string name] => Counts.GetValueOrDefault(name);

    public void Count(string name, int amount = 1) => Counts[name] = this[name] + amount;
}
