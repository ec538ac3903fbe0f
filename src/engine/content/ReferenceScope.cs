namespace Engine;

/// <summary>The objects of one file, among which its references are looked up.</summary>
internal sealed record ReferenceScope(string File)
{
    private readonly Dictionary<string, Transform> m_Labelled = [];

    public List<Transform> Roots { get; } = [];

    /// <summary>Where in the file the description stands, if the object's path would not tell.</summary>
    public string? Source { get; init; }

    /// <summary>Anything else is the path of a template or an asset.</summary>
    public static bool IsLocal(string reference) => reference is ['.' or '#' or '/', ..];

    public void Report(SceneObject about, string problem) => Content.Report(File, $"{Source ?? about.Path}: {problem}");

    /// <summary>Lets "#label" find the object, whatever its name is.</summary>
    public void Label(Transform target, string label) => ContentException.Unless(m_Labelled.TryAdd(label, target), $"'{label}' is used twice");

    /// <summary>Follows ".", "./Child", "../Sibling", "/Root/Child" or "#UniqueName/Child".</summary>
    public SceneObject Find(string reference, Transform from)
    {
        string[] names = reference.Split('/', StringSplitOptions.RemoveEmptyEntries);
        Transform? at = reference[0] == '/' ? null : from;
        foreach (string name in names)
        {
            at = name switch
            {
                "." => at,
                ".." => at != null ? at.Parent : throw new ContentException($"'{reference}' leads out of the file"),
                ['#', ..] => m_Labelled.GetValueOrDefault(name[1..]) ?? FindUnique(name[1..]),
                _ => Transform.FindAmong(at?.ChildList ?? Roots, name, activeOnly: false) ?? throw new ContentException($"there is no object '{reference}'"),
            };
        }

        return at?.SceneObject ?? throw new ContentException($"there is no object '{reference}'");
    }

    private Transform FindUnique(string name)
    {
        List<Transform> all = [];
        Roots.ForEach(root => root.SceneObject.GetComponentsInChildren(all, includeInactive: true, append: true));
        all.RemoveAll(transform => transform.Name != name);
        return all.Count == 1 ? all[0] : throw new ContentException($"{all.Count} objects are called '{name}', not one");
    }
}
