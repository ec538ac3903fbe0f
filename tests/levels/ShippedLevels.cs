/*
 * Finds the shipped rows of the level table by file name, without folder or extension, and offers
 * those names as test data.
 */
namespace Tests;

/// <summary>The levels that are judged: all that the level table ships, or only those that ZIMBLER_LEVELS names.</summary>
public static class ShippedLevels
{
    /// <summary>
    /// The table is read inside a world made for it, and the names are copied to an array before
    /// that world is disposed. None of this happens if ZIMBLER_LEVELS names levels.
    /// </summary>
    private static readonly Lazy<string[]> s_All = new(() =>
    {
        using var world = new EmptyWorld();
        return [.. Rows.Select(NameOf)];
    });

    public static IEnumerable<object[]> Names
    {
        get
        {
            // Names are split at spaces and not checked here; Row throws for one that is not
            // shipped.
            string[] asked = Environment.GetEnvironmentVariable("ZIMBLER_LEVELS")?.Split(' ', StringSplitOptions.RemoveEmptyEntries) ?? [];
            return (asked.Length > 0 ? asked : s_All.Value).Select(name => new object[] { name });
        }
    }

    public static IEnumerable<LevelMetaTable.Element> Rows => LevelMetaTable.MetaTableAsset!.Elements.Values.Where(level => level.Meta!.IsShipped);

    public static LevelMetaTable.Element Row(string name) =>
        Rows.FirstOrDefault(level => NameOf(level) == name) ?? throw new ArgumentException($"The level table ships no '{name}': its row needs \"m_IncludeMethod\".");

    private static string NameOf(LevelMetaTable.Element level) => Path.GetFileNameWithoutExtension(level.Path)!;

    private sealed class EmptyWorld : WorldTest;
}
