namespace Zimbler.Data;

/// <summary>Reads a speed table from tab-separated text with one row of headings. Nothing in the game uses it.</summary>
public sealed class LevelDatasTSVDeserializer
{
    private const int SectorNameIdx = 0;
    private const int SectorCodeIdx = 1;
    private const int GuidIdx = 2;
    private const int LevelIdx = 3;
    private const int MinVelocityIdx = 4;
    private const int MaxVelocityIdx = 5;

    public static float ParseFloat(string text) => float.TryParse(text, out float value) ? value : 0;

    /// <summary>The complete rows that name a level.</summary>
    public LevelData[] Deserialize(string text) => [.. text.Split(['\r', '\n'], StringSplitOptions.RemoveEmptyEntries)
        .Skip(1)
        .Select(row => row.Split('\t'))
        .Where(cells => cells.Length > MaxVelocityIdx && cells[GuidIdx].Length > 0)
        .Select(cells => new LevelData
        {
            SectorName = cells[SectorNameIdx],
            SectorCode = cells[SectorCodeIdx],
            GUID = cells[GuidIdx],
            Level = cells[LevelIdx],
            MinVelocity = ParseFloat(cells[MinVelocityIdx]),
            MaxVelocity = ParseFloat(cells[MaxVelocityIdx]),
        })];
}
