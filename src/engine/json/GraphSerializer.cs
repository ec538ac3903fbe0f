using System.Text.Json;

namespace Engine;

/// <summary>
/// Reads and writes object graphs by field name (see <see cref="JsonRecord"/>). Keys that start with "$" are its own:
/// "$type" names a subclass, "$version" a layout, "$id" and "$ref" an object that stands in several places, and
/// "$content" holds a value that is no object but needs one of these.
/// </summary>
public sealed class GraphSerializer
{
    internal Dictionary<Type, JsonValueConverter> Converters { get; } = [];

    internal Dictionary<string, Type> Types { get; } = [];

    /// <summary>Public fields only, no "$" keys, enumerations as numbers, and no field left null.</summary>
    internal bool Plain { get; init; }

    /// <summary>Makes a key that names no field a warning, to find typing mistakes in authored text.</summary>
    public bool WarnOfUnknownKeys { get; set; }

    /// <summary>With a listener a read does not stop at a mistake: it is told of each, and the value is left blank.</summary>
    public Action<JsonResult>? OnMistake { get; set; }

    public void AddConverter(JsonValueConverter converter) => Converters[converter.ModelType] = converter;

    /// <summary>Allows "$type" to name these classes. Text can never create a class that is not listed here.</summary>
    public void AllowTypes(params IEnumerable<Type> types)
    {
        foreach (var type in types)
        {
            Types[type.Name] = type;
        }
    }

    /// <summary>Unknown keys are ignored; a field without a key keeps what the constructor gave it.</summary>
    public JsonResult TryRead<T>(string text, out T? value)
    {
        try
        {
            return TryReadParsed(JsonDictionary.Parse(text), out value);
        }
        catch (JsonException error)
        {
            value = default;
            return JsonResult.Error(error.Message);
        }
    }

    /// <summary>Reads from the plain values of <see cref="JsonDictionary"/>.</summary>
    public JsonResult TryReadParsed<T>(object? json, out T? value)
    {
        value = default;
        if (json == null)
        {
            return JsonResult.Expected(typeof(T).Name, null);
        }
        try
        {
            value = (T?)new GraphReader(this).Read(typeof(T), json, "");
            return JsonResult.Success;
        }
        catch (JsonFailure failure)
        {
            return failure.Result;
        }
    }

    public JsonResult TryWrite<T>(T value, out string text, bool indented = false)
    {
        try
        {
            text = JsonDictionary.Write(GraphWriter.WriteGraph(this, typeof(T), value), indented);
            return JsonResult.Success;
        }
        catch (JsonFailure failure)
        {
            text = "";
            return failure.Result;
        }
    }
}
