using System.Globalization;
using System.Text.RegularExpressions;

namespace Engine;

/// <summary>
/// A file of content/shaders: GLSL with a line "#vertex" and a line "#fragment" before its two stages.
/// A line <c>#include "Name"</c> stands for another file, and both stages begin with the file "Common".
/// A line <c>#tag Name 1</c> anywhere in it is for a <see cref="ShaderReplacement"/>. The fragment stage may ask for the QUALITY:
/// without a graphics card a branch that is never taken costs as much as one that is.
/// </summary>
public sealed partial record ShaderSource(string Vertex, string Fragment)
{
    public const string Folder = "shaders/";

    private const int MaxIncludeDepth = 8;

    /// <summary>Every number, vector and texture that it takes by name, with the value that holds when nobody sets one.</summary>
    public IEnumerable<(string Type, string Name, Vector4 Default)> Uniforms =>
        UniformLine().Matches(Vertex + Fragment)
            .Select(match => (Type: match.Groups["type"].Value, Name: match.Groups["name"].Value, Default: DefaultOf(match)))
            .DistinctBy(uniform => uniform.Name);

    public static bool Exists(string name) => Content.LoadText(Folder + name) != null;

    /// <exception cref="ContentException">The file, one that it includes or one of its stages is missing.</exception>
    public static ShaderSource Load(string name)
    {
        string[] parts = TagLine().Replace(Read(name, 0), "").Split(["#vertex", "#fragment"], StringSplitOptions.None);
        if (parts.Length != 3)
        {
            throw new ContentException($"The shader '{name}' needs one #vertex and one #fragment.");
        }

        string head = "#version 330\n" + Read("Common", 0);
        string quality = parts[2].Contains("QUALITY") ? $"#define QUALITY {Quality.Level}\n" : "";
        return new ShaderSource(head + parts[1], head + quality + parts[2]);
    }

    /// <summary>The value that a shader gives a tag first; none if it does not carry the tag.</summary>
    public static int? TagOf(string name, string tag) =>
        Exists(name) && TagLine().Matches(Read(name, 0)).FirstOrDefault(line => line.Groups["tag"].Value == tag) is { } found
            ? int.Parse(found.Groups["value"].ValueSpan, CultureInfo.InvariantCulture)
            : null;

    private static string Read(string name, int depth)
    {
        if (depth > MaxIncludeDepth)
        {
            throw new ContentException($"The shader file '{name}' includes itself.");
        }

        string text = Content.LoadText(Folder + name) ?? throw new ContentException($"There is no shader file '{name}'.");
        return IncludeLine().Replace(text, match => Read(match.Groups[1].Value, depth + 1));
    }

    private static Vector4 DefaultOf(Match uniform)
    {
        var value = Vector4.Zero;
        var numbers = uniform.Groups["number"].Captures;
        for (int i = 0; i < Math.Min(numbers.Count, 4); i++)
        {
            value[i] = float.Parse(numbers[i].ValueSpan, CultureInfo.InvariantCulture);
        }

        return value;
    }

    [GeneratedRegex("^#include \"(.+)\"", RegexOptions.Multiline)]
    private static partial Regex IncludeLine();

    [GeneratedRegex(@"^#tag (?<tag>\w+) (?<value>\d+)", RegexOptions.Multiline)]
    private static partial Regex TagLine();

    [GeneratedRegex(@"^uniform (?<type>float|vec[234]|sampler2D) (?<name>\w+)(?: = (?:vec\d\()?(?:(?<number>-?\d+(?:\.\d+)?)[, ]*)+\)?)?;", RegexOptions.Multiline)]
    private static partial Regex UniformLine();
}
