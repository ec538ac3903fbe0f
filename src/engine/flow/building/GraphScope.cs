using System.Text.Json;

namespace Engine;

/// <summary>One use of one file: its labels and lent values, and what its user gave for its inputs.</summary>
internal sealed class GraphScope(FlowGraph graph, GraphScope? user)
{
    public FlowGraph Graph => graph;

    public Dictionary<string, Junction> Labels { get; } = [];

    public Dictionary<string, Unit> Lenders { get; } = [];

    public Dictionary<string, Written> Arguments { get; } = [];

    public bool IsInside(FlowGraph macro) => graph == macro || user?.IsInside(macro) == true;
}

/// <summary>A piece of a graph, and where it stands.</summary>
internal readonly record struct Written(JsonElement Json, GraphScope Scope, string Path)
{
    public string Place => $"{Scope.Graph.File}, {Path}";

    public IEnumerable<Written> Elements
    {
        get
        {
            Written list = this;
            return ValueReader.OneOrMany(Json).Select((element, index) => new Written(element, list.Scope, $"{list.Path}[{index}]"));
        }
    }

    /// <summary>What a step or a value unit is called: its first key, or the text that it is.</summary>
    public string? Name => Json.ValueKind switch
    {
        JsonValueKind.String => Json.GetString(),
        JsonValueKind.Object => Json.EnumerateObject().Select(entry => entry.Name).FirstOrDefault(),
        _ => null,
    };

    /// <summary>Its keys with their values, the first one included.</summary>
    public (string Key, Written Value)[] Entries
    {
        get
        {
            Written whole = this;
            return Json.ValueKind != JsonValueKind.Object
                ? []
                : [.. Json.EnumerateObject().Select(entry => (entry.Name, new Written(entry.Value, whole.Scope, $"{whole.Path}.{entry.Name}")))];
        }
    }

    public string Text => Json.ValueKind == JsonValueKind.String ? Json.GetString()! : throw new ContentException("a name is needed");

    /// <summary>The name that a piece of wiring such as "Goto" is about.</summary>
    public string Subject => Entries is [var only] ? only.Value.Text : throw new ContentException($"\"{Name}\" takes a name and nothing else");

    public Written? this[string key] => Entries.Where(entry => entry.Key == key).Select(entry => (Written?)entry.Value).FirstOrDefault();
}
