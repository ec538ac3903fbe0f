using System.Text;
using System.Text.Encodings.Web;
using System.Text.Json;

namespace Zimbler.Foundation;

/// <summary>Writes compact JSON piece by piece and puts the commas in by itself. Nothing in the game uses it.</summary>
public sealed class JSONBuilder(int capacity = 256)
{
    private readonly StringBuilder m_Text = new(capacity);

    public void BeginObject() => m_Text.Append('{');

    public void BeginNamedObject(string name) => Member(name).Append('{');

    public void EndObject() => m_Text.Append('}');

    public void AppendValue(string key, string value) => Member(key).Append(Quote(value));

    public void AppendValue(string key, bool value) => Member(key).Append(value ? "true" : "false");

    public void AppendValue(string key, int value) => Member(key).Append(value);

    public void AppendValue(string key, float value)
    {
        string number = Number(value);
        Member(key).Append(number).Append(number.Contains('.') || number.Contains('e') ? "" : ".0");
    }

    public void AppendValue(string key, Vector3 value) =>
        Member(key).Append($"[{Number(value.X)},{Number(value.Y)},{Number(value.Z)}]");

    public void BeginArray(string key) => Member(key).Append('[');

    public void EndArray() => m_Text.Append(']');

    public void BeginArrayElement() => Separate();

    /// <summary>Closes what <see cref="BeginArrayElement"/> opened. The next element sees from the text that it is not the first.</summary>
    public void EndArrayElement()
    {
    }

    public void Clear() => m_Text.Clear();

    public override string ToString() => m_Text.ToString();

    private static string Number(float value) => value.ToString().ToLowerInvariant();

    private static string Quote(string text) => $"\"{JsonEncodedText.Encode(text, JavaScriptEncoder.UnsafeRelaxedJsonEscaping)}\"";

    private StringBuilder Member(string key) => Separate().Append(Quote(key)).Append(':');

    private StringBuilder Separate() => m_Text.Length > 0 && m_Text[^1] is not ('{' or '[') ? m_Text.Append(',') : m_Text;
}
