using System.Text.Json.Nodes;

namespace Zimbler.Level;

/// <summary>The definition of a word for courses. Its parts are carried out in the order in which they stand here.</summary>
internal sealed class Word
{
    private static readonly string[] s_Parts = ["takes", "is", "thing", "along", "scatter", "change", "of"];

    private readonly string[] m_Parameters;

    public Word(JsonObject json)
    {
        string? unknown = json.Select(part => part.Key).Except(s_Parts).FirstOrDefault();
        ContentException.Unless(unknown == null, $"a word has no \"{unknown}\", only {string.Join(", ", s_Parts)}");
        m_Parameters = [.. CourseText.Words((string?)json["takes"] ?? "")];
        Is = (string?)json["is"] ?? "";
        Thing = json["thing"]?.AsObject();
        Along = json["along"]?.AsObject();
        Scatter = json["scatter"]?.AsObject();
        Change = json["change"]?.AsObject();
        Of = (string?)json["of"] ?? "";
    }

    /// <summary>Other words that it is short for.</summary>
    public string Is { get; }

    /// <summary>The description of a new object.</summary>
    public JsonObject? Thing { get; }

    /// <summary>An <see cref="ArcLine"/>.</summary>
    public JsonObject? Along { get; }

    /// <summary>A <see cref="SceneryBand"/>.</summary>
    public JsonObject? Scatter { get; }

    /// <summary>A description to lay over the thing before it, or over the one that <see cref="Of"/> names.</summary>
    public JsonObject? Change { get; }

    public string Of { get; }

    /// <summary>Values come in the order of the parameters, or as <c>name=value</c>. A parameter may have a default in that form.</summary>
    public Arguments Bind(List<string> given)
    {
        (string Name, string? Value)[] parameters = [.. m_Parameters.Select(Pair)];
        string usage = parameters.Length == 0 ? "it takes no values" : $"it takes {string.Join(',', m_Parameters)}";
        foreach ((int index, string argument) in given.Index())
        {
            (string name, string? value) = Pair(argument);
            int at = value == null ? index : Array.FindIndex(parameters, parameter => parameter.Name == name);
            ContentException.Unless(at >= 0 && at < parameters.Length, usage);
            parameters[at].Value = value ?? argument;
        }

        var arguments = new Arguments();
        foreach ((string name, string? value) in parameters)
        {
            arguments.Set(name, value ?? throw new ContentException($"'{name}' is missing: {usage}"));
        }

        return arguments;
    }

    private static (string Name, string? Value) Pair(string text) =>
        CourseText.Split(text, at => text[at] == '=') is [var name, var value] ? (name, value) : (text, null);
}
