/*
 * Holds named values in m_Values and turns them into JSON text and back. Parse builds the tree
 * through Read, the JSON property walks it through Write, and both recurse into nested objects and
 * arrays. The Add overloads go through Put, which replaces an earlier value of the same key. The
 * typed getters go through Find and test what Content is, so a string "5" does not read as a
 * number.
 */
using System.Buffers;
using System.Text;
using System.Text.Encodings.Web;
using System.Text.Json;

namespace Zimbler.Online;

/// <summary>A JSON object that travels to or from the backend. A key that is missing or of another type reads as nothing.</summary>
public sealed class ScriptData
{
    private static readonly JsonWriterOptions s_Writing = new() { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    /// <summary>
    /// Comments and trailing commas are tolerated, but a key that occurs twice in one object makes
    /// the whole Parse return null.
    /// </summary>
    private static readonly JsonDocumentOptions s_Reading = new()
    {
        CommentHandling = JsonCommentHandling.Skip,
        AllowTrailingCommas = true,
        AllowDuplicateProperties = false,
    };

    /// <summary>
    /// Marks a Value whose number is in Number; it is compared by reference, so no other content
    /// can pass for it.
    /// </summary>
    private static readonly object s_WholeNumber = new();

    private readonly Dictionary<string, Value> m_Values = [];

    public string JSON
    {
        get
        {
            var text = new ArrayBufferWriter<byte>();
            using (var writer = new Utf8JsonWriter(text, s_Writing))
            {
                Write(writer, new Value(this));
            }

            // Read only after the writer is disposed, which flushes its last bytes into the
            // buffer.
            return Encoding.UTF8.GetString(text.WrittenSpan);
        }
    }

    public IEnumerable<string> Keys => m_Values.Keys;

    /// <summary>Nothing unless the text is a well-formed JSON object.</summary>
    public static ScriptData? Parse(string? json)
    {
        try
        {
            // A null text becomes "", which is no JSON and throws; a root such as [1] parses but
            // is no ScriptData. Both give null.
            using var document = JsonDocument.Parse(json ?? "", s_Reading);
            return Read(document.RootElement).Content as ScriptData;
        }
        catch (Exception exception) when (exception is JsonException or InvalidOperationException)
        {
            // The second is thrown by a string that is no valid Unicode.
            return null;
        }
    }

    /// <summary>
    /// True also for a key whose value is JSON null, though the typed getters return null for it.
    /// </summary>
    public bool ContainsKey(string key) => m_Values.ContainsKey(key);

    public string? GetString(string key) => Find(key).Content as string;

    /// <summary>
    /// A number out of range gives null instead of wrapping: 3000000000 can be read with GetLong
    /// only.
    /// </summary>
    public int? GetInt(string key) => GetLong(key) is long number and >= int.MinValue and <= int.MaxValue ? (int)number : null;

    public long? GetLong(string key) => Find(key) is var value && value.Content == s_WholeNumber ? value.Number : null;

    public bool? GetBoolean(string key) => Find(key).Content as bool?;

    public ScriptData? GetObject(string key) => Find(key).Content as ScriptData;

    /// <summary>
    /// Null when the key holds no array; elements that are not objects are left out, so [1, {}]
    /// gives a list of one.
    /// </summary>
    public List<ScriptData>? GetObjectList(string key) =>
        (Find(key).Content as List<Value>)?.Select(value => value.Content).OfType<ScriptData>().ToList();

    public ScriptData Add(string key, string? value) => Put(key, new Value(value));

    public ScriptData Add(string key, long value) => Put(key, new Value(s_WholeNumber, value));

    public ScriptData Add(string key, bool value) => Put(key, new Value(value));

    /// <summary>
    /// Keeps the object itself, so later changes to it show up in the JSON.
    /// </summary>
    public ScriptData Add(string key, ScriptData value) => Put(key, new Value(value));

    public ScriptData Add(string key, IEnumerable<ScriptData> values) => Put(key, new Value(values.Select(value => new Value(value)).ToList()));

    public override string ToString() => JSON;

    /// <summary>
    /// A number counts as whole only if it is written as one and fits a long: 5 does, while 5.0
    /// becomes a double, for which GetLong returns null.
    /// </summary>
    private static Value Read(JsonElement element) => element.ValueKind switch
    {
        JsonValueKind.Object => new Value(element.EnumerateObject().Aggregate(
            new ScriptData(), (data, property) => data.Put(property.Name, Read(property.Value)))),
        JsonValueKind.Array => new Value(element.EnumerateArray().Select(Read).ToList()),
        JsonValueKind.String => new Value(element.GetString()),
        JsonValueKind.Number when element.TryGetInt64(out long number) => new Value(s_WholeNumber, number),
        JsonValueKind.Number => new Value(element.GetDouble()),
        JsonValueKind.True or JsonValueKind.False => new Value(element.GetBoolean()),
        _ => default,
    };

    private static void Write(Utf8JsonWriter writer, Value value)
    {
        switch (value.Content)
        {
            case ScriptData data:
                writer.WriteStartObject();
                foreach ((string key, Value each) in data.m_Values)
                {
                    writer.WritePropertyName(key);
                    Write(writer, each);
                }

                writer.WriteEndObject();
                break;
            case List<Value> values:
                writer.WriteStartArray();
                values.ForEach(each => Write(writer, each));
                writer.WriteEndArray();
                break;
            case var content when content == s_WholeNumber:
                writer.WriteNumberValue(value.Number);
                break;
            default:
                JsonSerializer.Serialize(writer, value.Content);
                break;
        }
    }

    private Value Find(string key) => m_Values.GetValueOrDefault(key);

    private ScriptData Put(string key, Value value)
    {
        m_Values[key] = value;
        return this;
    }

    // A whole number stands beside its marker, not in a box: the ship asks for the time again and again.
    private readonly record struct Value(object? Content, long Number = 0);
}
