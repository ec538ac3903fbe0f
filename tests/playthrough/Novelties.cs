namespace Tests;

/// <summary>
/// Tells what a level, and the visit to the ship after it, have for the first time: a platform, an obstacle or an enemy that is no plain
/// ground, something that answers a landing, a way in which the ground moves, a kind of level, a room, somebody aboard or an outfit.
/// A new look does not count.
/// </summary>
public sealed class Novelties
{
    private static readonly HashSet<string> s_Ground =
        new(["StartLine", "Wide", "Normal", "LanternDisc", "Checkpoint", "Finish", "OpenFinish", "open_finish"], StringComparer.OrdinalIgnoreCase);

    private static readonly string[] s_Sizes = ["Small", "Tiny", "Seed"];

    private readonly HashSet<string> m_Known = [];

    public string[] InLevel()
    {
        List<string> met = [$"{PlayerController.Instance.LevelType}"];
        foreach (SceneObject root in SceneObject.Find(LevelDataBase.Path)!.Scene!.Roots)
        {
            List<Component> parts = [];
            root.GetComponentsInChildren(parts, includeInactive: true);
            met.AddRange(parts.Select(NameOf).OfType<string>());
        }

        return Among(met.Where(name => !s_Ground.Contains(name) && !Array.Exists(s_Sizes, name.StartsWith)));
    }

    public string[] Aboard() => Among(
    [
        .. ShipHubController.Instance.Rooms.Where(room => room.Unlocked).Select(room => $"room {room.ID.ID}"),
        .. ShipHubController.Instance.Characters.Where(figure => figure.SceneObject.ActiveInHierarchy).Select(figure => $"{figure.ID}"),
        .. CharacterManager.Instance.Characters.Where(outfit => outfit.Unlocked).Select(outfit => $"outfit {outfit.DefaultCostume}"),
    ]);

    private static string? NameOf(Component part) => part switch
    {
        PlatformReference or ObstacleReference or EnemyReference => ((ObjectReference)part).ReferencedTypeName,
        LandingReaction => part.Name,
        PlatformMovmentBase => part.GetType().Name,
        _ => null,
    };

    private string[] Among(IEnumerable<string> things) => [.. things.Where(m_Known.Add)];
}
