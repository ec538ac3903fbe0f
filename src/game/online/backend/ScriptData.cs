using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Zimbler.Online;

/// <summary>A JSON object that travels to or from the backend. A key that is missing or of another type reads as nothing.</summary>
public sealed class ScriptData
{
    private static readonly JsonSerializerOptions s_Writing = new() { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    private static readonly JsonDocumentOptions s_Reading = new()
    {
        CommentHandling = JsonCommentHandling.Skip,
        AllowTrailingCommas = true,
        AllowDuplicateProperties = false,
    };

    private readonly JsonObject m_Values;

    public ScriptData() : this([])
    {
    }

    private ScriptData(JsonObject values) => m_Values = values;

    public string JSON => m_Values.ToJsonString(s_Writing);

    public IEnumerable<string> Keys => m_Values.Select(pair => pair.Key);

    /// <summary>Nothing unless the text is a well-formed JSON object.</summary>
    public static ScriptData? Parse(string? json)
    {
        try
        {
            return JsonNode.Parse(json ?? "", documentOptions: s_Reading) is JsonObject values ? new ScriptData(values) : null;
        }
        catch (JsonException)
        {
            return null;
        }
    }

    public bool ContainsKey(string key) => m_Values.ContainsKey(key);

    public string? GetString(string key) => m_Values[key] is JsonValue value && value.TryGetValue(out string? text) ? text : null;

    public int? GetInt(string key) => GetLong(key) is long number and >= int.MinValue and <= int.MaxValue ? (int)number : null;

    public long? GetLong(string key) => m_Values[key] is JsonValue value && value.TryGetValue(out long number) ? number : null;

    public bool? GetBoolean(string key) => m_Values[key] is JsonValue value && value.TryGetValue(out bool flag) ? flag : null;

    public ScriptData? GetObject(string key) => m_Values[key] is JsonObject values ? new ScriptData(values) : null;

    public List<ScriptData>? GetObjectList(string key) =>
        (m_Values[key] as JsonArray)?.OfType<JsonObject>().Select(values => new ScriptData(values)).ToList();

    public ScriptData Add(string key, string? value) => Put(key, value);

    public ScriptData Add(string key, long value) => Put(key, value);

    public ScriptData Add(string key, bool value) => Put(key, value);

    public ScriptData Add(string key, ScriptData value) => Put(key, value.m_Values.DeepClone());

    public ScriptData Add(string key, IEnumerable<ScriptData> values) =>
        Put(key, new JsonArray([.. values.Select(value => value.m_Values.DeepClone())]));

    public override string ToString() => JSON;

    private ScriptData Put(string key, JsonNode? value)
    {
        m_Values[key] = value;
        return this;
    }
}
