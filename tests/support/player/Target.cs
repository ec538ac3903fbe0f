namespace Tests;

/// <summary>What the test player points at: a name such as "Buy" or "Row 2/Buy", an object or a component.</summary>
public sealed class Target
{
    private readonly string m_Name;
    private readonly Func<List<SceneObject>> m_Find;

    private Target(string name, Func<List<SceneObject>> find) => (m_Name, m_Find) = (name, find);

    public static implicit operator Target(string name) => new(name, () => Sight.Named(name));

    public static implicit operator Target(SceneObject thing) => new(thing.Name, () => [thing]);

    public static implicit operator Target(Component component) => component.SceneObject;

    public override string ToString() => $"\"{m_Name}\"";

    internal List<SceneObject> Find() => m_Find();

    /// <summary>Of several things of one name, the only one that can be clicked is meant.</summary>
    internal Sight.Aim Aim()
    {
        var all = Find().OrderBy(thing => !thing.ActiveInHierarchy).Select(thing => (thing.Path, Aim: Sight.AimAt(thing))).ToList();
        var free = all.FindAll(thing => thing.Aim.Problem == null);
        return free.Count == 1 ? free[0].Aim : new Sight.Aim(default, (all.Count, free.Count) switch
        {
            (0, _) => "nothing has that name",
            (_, 0) => string.Join("; ", all.Take(4).Select(thing => $"{thing.Path} {thing.Aim.Problem}")),
            _ => $"the name fits {string.Join(" and ", free.Take(4).Select(thing => thing.Path))}",
        });
    }
}
