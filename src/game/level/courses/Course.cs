using System.Text.Json;

namespace Zimbler.Level;

/// <summary>A level as its course describes it, before it becomes a scene.</summary>
internal sealed class Course
{
    private readonly Dictionary<string, Thing> m_Labelled = [];

    public Course(string file)
    {
        File = file;
        Things = [Root, new("Decorations"), new("Collectables"), new("Enemies")];
    }

    public string File { get; }

    public string Name => Path.GetFileNameWithoutExtension(File);

    public CourseSettings Settings { get; set; } = new();

    public Vocabulary Vocabulary { get; set; } = null!;

    public Thing Root { get; } = new(LevelDataBase.Path.TrimStart('/'));

    /// <summary>Every object of the scene, in the order in which it was written.</summary>
    public List<Thing> Things { get; }

    /// <summary>By index; of the ways through a fork, the primary one first.</summary>
    public List<List<CourseRow>> Rows { get; } = [];

    public List<SceneryStretch> Scenery { get; } = [];

    /// <summary>None until a word has given the root its component.</summary>
    public LevelType? Kind => Root.ComponentTypes().FirstOrDefault(type => type.IsSubclassOf(typeof(LevelDataBase))) is { } root
        ? root == typeof(RocketRoot) ? LevelType.Rocket : root == typeof(BossRoot) ? LevelType.Boss : LevelType.General
        : null;

    /// <summary>The row that a distance along the track falls into, on the given row's way if that leads there.</summary>
    public CourseRow RowAt(float z, CourseRow? from = null)
    {
        List<CourseRow> ways = Rows[Math.Clamp(RowData.IndexAt(z), 0, Rows.Count - 1)];
        return ways.Find(row => row.Parent == from?.Parent) ?? ways[0];
    }

    /// <summary>Adds a placeholder for the record, or a plain object without one.</summary>
    public Thing Add(string name, DetailDescriptorBase? record, Token token, Thing origin)
    {
        var thing = new Thing(record?.m_ObjectName ?? name, token, origin) { Record = record, Parent = origin.Row ?? Find("Decorations", origin) };
        if (record != null)
        {
            thing.AddComponent(PlaceholderFor(record), new() { [nameof(ObjectReference.m_ReferencedTypeName)] = record.m_ObjectName });
        }

        if (record is PlatformDetails)
        {
            thing.Row?.Platforms.Add(thing);
        }

        Things.Add(thing);
        return thing;
    }

    public void Label(Thing thing, string label, Token by)
    {
        ContentException.Unless(m_Labelled.TryAdd(label, thing), $"the label '{label}' is already given in line {m_Labelled[label].Token?.Line}");
        thing.Change(new() { ["label"] = label }, by);
    }

    /// <summary>What "under" and "of" name, seen from a thing. The scene itself is none.</summary>
    public Thing? Find(string name, Thing from) => name switch
    {
        "scene" => null,
        "root" => Root,
        "row" => from.Row ?? throw new ContentException("this belongs into a row"),
        "platform" => from.Origin is { Record: PlatformDetails } platform ? platform : throw new ContentException("there is no platform before it"),
        "Decorations" or "Collectables" or "Enemies" => Things.Find(thing => thing.Name == name),
        ['#', .. var label] => m_Labelled.GetValueOrDefault(label) ?? throw new ContentException($"nothing has the label '{label}'"),
        _ => throw new ContentException($"'{name}' is neither a #label nor row, platform, root, scene, Decorations, Collectables or Enemies"),
    };

    public void Report(Token? token, string problem) => Content.Report(File, token == null ? problem : $"{token.Source}: {problem}");

    /// <summary>A mistake costs the one word, and the rest is still read.</summary>
    public void Guard(Token? token, Action read)
    {
        try
        {
            read();
        }
        catch (Exception exception) when (exception is ContentException or JsonException or InvalidOperationException or FormatException)
        {
            Report(token, exception.Message);
        }
    }

    private static string PlaceholderFor(DetailDescriptorBase record) => record switch
    {
        PlatformDetails => nameof(PlatformReference),
        CollectableDetails => nameof(CollectableReference),
        EnemyDetails => nameof(EnemyReference),
        ObstacleDetails => nameof(ObstacleReference),
        EnvironmentDetails => nameof(EnviromentReference),
        DecorationDetails => nameof(DecorationReference),
        _ => nameof(ObjectReference),
    };
}
