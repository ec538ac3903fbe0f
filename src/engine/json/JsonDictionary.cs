/*
 * Converts between JSON text and plain collections and scalars. Parse lets JsonDocument read the
 * text and ToValue copies the tree out of it, while Write sends a value through the recursive
 * WriteValue into a byte buffer. The two sides agree on numbers: WriteFraction gives a finite
 * float or double a point or an exponent, by which ToValue tells a double from a long. Every
 * failure to parse surfaces as JsonException, which ParseObject turns into null.
 */
using System.Collections;
using System.Globalization;
using System.Text;
using System.Text.Encodings.Web;
using System.Text.Json;

namespace Engine;

/// <summary>
/// JSON as plain values: <c>Dictionary&lt;string, object?&gt;</c> in file order, <c>List&lt;object?&gt;</c>, string, bool,
/// long (a number without fraction or exponent), double and null. Comments and trailing commas are allowed.
/// </summary>
public static class JsonDictionary
{
    /// <summary>
    /// MaxDepth is left unset, so JsonDocument's default limit of 64 levels applies, and deeper
    /// text fails as a JsonException.
    /// </summary>
    private static readonly JsonDocumentOptions s_Reading = new()
    {
        CommentHandling = JsonCommentHandling.Skip,
        AllowTrailingCommas = true,
    };

    /// <exception cref="JsonException">The text is not JSON.</exception>
    public static object? Parse(string text)
    {
        try
        {
            // The elements are only views into the document and fail once it is disposed, so
            // ToValue must finish copying before this method returns.
            using var document = JsonDocument.Parse(text, s_Reading);
            return ToValue(document.RootElement);
        }
        catch (JsonException error)
        {
            throw new JsonException(JsonErrors.Describe(error, text), error);
        }
        catch (Exception error) when (error is ArgumentException or InvalidOperationException)
        {
            // Broken surrogate pairs are reported under these types.
            throw new JsonException(error.Message, error);
        }
    }

    /// <summary>The members of the text's one object; null when the text is not JSON or holds something else.</summary>
    public static Dictionary<string, object?>? ParseObject(string? text)
    {
        try
        {
            // The cast gives null for an array, a scalar or JSON null, so a caller cannot tell
            // these from broken text.
            return Parse(text ?? "") as Dictionary<string, object?>;
        }
        catch (JsonException)
        {
            return null;
        }
    }

    /// <summary>Writes maps, sequences, numbers, bools and null as such, and anything else as its text.</summary>
    public static string Write(object? value, bool indented = false)
    {
        var options = new JsonWriterOptions
        {
            Indented = indented,
            IndentSize = 4,
            NewLine = "\n",
            Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
        };
        using var bytes = new MemoryStream();
        // The writer has its own block because disposing it flushes the last output; the bytes
        // must not be read before that.
        using (var writer = new Utf8JsonWriter(bytes, options))
        {
            WriteValue(writer, value);
        }
        // GetBuffer returns the whole capacity without a copy, so Length has to cut off the unused
        // tail.
        return Encoding.UTF8.GetString(bytes.GetBuffer(), 0, (int)bytes.Length);
    }

    /// <summary>The double that prints like the float: 0.65 rather than 0.6499999761581421.</summary>
    public static double Widen(float value) =>
        double.Parse(value.ToString(CultureInfo.InvariantCulture), CultureInfo.InvariantCulture);

    private static object? ToValue(JsonElement element)
    {
        switch (element.ValueKind)
        {
            case JsonValueKind.Object:
                var members = new Dictionary<string, object?>();
                foreach (var member in element.EnumerateObject())
                {
                    // A repeated key does not fail: the last value wins but keeps the first one's
                    // position, so {"a": 1, "b": 2, "a": 3} gives a = 3, then b = 2.
                    members[member.Name] = ToValue(member.Value);
                }
                return members;
            case JsonValueKind.Array:
                return element.EnumerateArray().Select(ToValue).ToList();
            case JsonValueKind.String:
                return element.GetString();
            case JsonValueKind.Number:
                // 7 becomes a long, 7.0 and 7e0 a double. A whole number beyond the range of long
                // also becomes a double and may lose digits. Without the cast to object, both
                // branches would take the common type double and no long would ever come out.
                return element.TryGetInt64(out var whole) ? whole : (object)element.GetDouble();
            case JsonValueKind.True or JsonValueKind.False:
                return element.GetBoolean();
            default:
                return null;
        }
    }

    private static void WriteValue(Utf8JsonWriter writer, object? value)
    {
        switch (value)
        {
            case null:
                writer.WriteNullValue();
                break;
            case bool flag:
                writer.WriteBooleanValue(flag);
                break;
            case sbyte or byte or short or ushort or int or uint or long or ulong or decimal:
                // Decimal holds the full range of both long and ulong exactly, so one call serves
                // all these types.
                writer.WriteNumberValue(Convert.ToDecimal(value, CultureInfo.InvariantCulture));
                break;
            case float number:
                WriteFraction(writer, Widen(number));
                break;
            case double number:
                WriteFraction(writer, number);
                break;
            // This case must stand before the sequence case, since a dictionary is enumerable too
            // and would be written as an array of its entries.
            case IDictionary members:
                writer.WriteStartObject();
                foreach (DictionaryEntry member in members)
                {
                    writer.WritePropertyName(member.Key.ToString() ?? "");
                    WriteValue(writer, member.Value);
                }
                writer.WriteEndObject();
                break;
            case IEnumerable items and not string:
                writer.WriteStartArray();
                foreach (var item in items)
                {
                    WriteValue(writer, item);
                }
                writer.WriteEndArray();
                break;
            default:
                // Texts end here, having been kept out of the sequence case, which would split
                // them into characters. A boxed enumeration matches no integer case above, so
                // LogLevel.Error is written as "Error".
                writer.WriteStringValue(Convert.ToString(value, CultureInfo.InvariantCulture));
                break;
        }
    }

    private static void WriteFraction(Utf8JsonWriter writer, double number)
    {
        // JSON has no NaN or infinity and the writer throws on them, so they become null and do
        // not read back as numbers.
        if (!double.IsFinite(number))
        {
            writer.WriteNullValue();
        }
        else if (double.IsInteger(number) && Math.Abs(number) < 1e17)
        {
            // "3.0", so that it is read back as a double.
            writer.WriteNumberValue((long)number + 0.0m);
        }
        else
        {
            // This takes fractions and whole numbers from 1e17 up. The latter are printed with an
            // exponent, such as 1E+17, so they too are read back as doubles.
            writer.WriteNumberValue(number);
        }
    }
}
