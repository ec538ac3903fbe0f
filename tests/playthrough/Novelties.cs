using System.Text.RegularExpressions;

namespace Tests;

/// <summary>Tells what a level, and the visit to the ship after it, show for the first time.</summary>
public sealed partial class Novelties
{
    /// <summary>A word on fewer rows of a course is taken for a sight, and not for something to be learned.</summary>
    private const int RowsOfAMechanism = 3;

    private readonly HashSet<string> m_Known = [];

    public string[] InCourse(string course) => Among(course.Split('\n')
        .Where(line => !line.StartsWith('*'))
        .SelectMany(row => Word().Matches(row.Split("//")[0]).Select(word => word.Value).Distinct())
        .CountBy(word => word).Where(word => word.Value >= RowsOfAMechanism).Select(word => word.Key));

    public string[] Aboard() => Among(
    [
        .. ShipHubController.Instance.Rooms.Where(room => room.Unlocked).Select(room => $"room {room.ID.ID}"),
        .. CharacterManager.Instance.Characters.Where(outfit => outfit.Unlocked).Select(outfit => $"outfit {outfit.CurrentMaxCostume}"),
    ]);

    [GeneratedRegex(@"(?<=^|\s)[A-Za-z][\w-]*")]
    private static partial Regex Word();

    private string[] Among(IEnumerable<string> things) => [.. things.Where(m_Known.Add)];
}
