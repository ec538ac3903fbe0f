using System.Globalization;
using System.Text.Json;
using System.Text.Json.Nodes;
using System.Text.RegularExpressions;

namespace Zimbler.Level;

/// <summary>The values of one use of a word. They stand for <c>&lt;name&gt;</c>, <c>&lt;-name&gt;</c> and <c>&lt;name*18&gt;</c> in its definition.</summary>
internal sealed partial class Arguments
{
    private readonly Dictionary<string, string> m_Values = [];

    public void Set(string name, string value) => m_Values[name] = value;

    /// <summary>Values as they were written, for a text that is read as words again.</summary>
    public string FillText(string text) => Blank().Replace(text, ValueOf);

    public JsonObject Fill(JsonObject definition) => new(definition.Select(member => KeyValuePair.Create(FillInside(member.Key), Fill(member.Value))));

    [GeneratedRegex(@"<(?<minus>-)?(?<name>\w+)(\*(?<factor>[-\d.]+))?>")]
    private static partial Regex Blank();

    private static JsonNode? Parse(string value) =>
        value is "true" or "false" or "null" or ['"' or '[' or '{', ..] ? JsonNode.Parse(value, null, Content.JsonOptions)
        : decimal.TryParse(value, NumberStyles.Float, CultureInfo.InvariantCulture, out decimal number) ? number
        : value;

    // A text that is nothing but a blank becomes the value itself, be that a number or a list.
    private JsonNode? Fill(JsonNode? node) => node switch
    {
        JsonObject members => Fill(members),
        JsonArray items => new JsonArray([.. items.Select(Fill)]),
        JsonValue value when value.GetValueKind() == JsonValueKind.String && (string)value! is var text =>
            Blank().Match(text) is { Success: true } blank && blank.Length == text.Length ? Parse(ValueOf(blank)) : FillInside(text),
        _ => node?.DeepClone(),
    };

    private string FillInside(string text) => Blank().Replace(text, blank => ValueOf(blank).Trim('"'));

    private string ValueOf(Match blank)
    {
        string value = m_Values.GetValueOrDefault(blank.Groups["name"].Value) ?? throw new ContentException($"its definition has no value for {blank}");
        var (minus, factor) = (blank.Groups["minus"], blank.Groups["factor"]);
        return minus.Success || factor.Success
            ? (Token.ToNumber(value) * (minus.Success ? -1 : 1) * (factor.Success ? Token.ToNumber(factor.Value) : 1)).ToString(CultureInfo.InvariantCulture)
            : value;
    }
}
