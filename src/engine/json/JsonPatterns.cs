using System.Text.Json;
using System.Text.RegularExpressions;
using Members = System.Collections.Generic.Dictionary<string, object?>;

namespace Engine;

/// <summary>
/// Lets authored JSON be split into files and say what repeats once. Expanding it gives ordinary JSON.
/// <list type="bullet">
/// <item><c>{"$include": "file"}</c> stands for that file's value.</item>
/// <item><c>"$patterns": {"Name": value}</c> in an object defines patterns for everything inside it.</item>
/// <item><c>{"$use": "Name", "size": 3}</c> stands for the pattern with every <c>&lt;size&gt;</c> filled in. Members that
/// the pattern does not ask for are laid over the result, object into object.</item>
/// <item><c>{"$items": [...]}</c> stands for the array, for a file that has patterns of its own.</item>
/// </list>
/// Where one of these yields an array inside an array, its items take its place.
/// </summary>
public sealed partial class JsonPatterns(Func<string, string?> loadText)
{
    private const int MaxDepth = 100;

    private readonly Dictionary<object, JsonPlace> m_Places = new(ReferenceEqualityComparer.Instance);
    private object? m_Root;
    private JsonPlace m_RootPlace;

    /// <summary>The file as plain values of <see cref="JsonDictionary"/>.</summary>
    /// <exception cref="JsonException">A file is missing or is not JSON, or a pattern is misused.</exception>
    public object? Expand(string file)
    {
        m_RootPlace = new JsonPlace(file, "");
        return m_Root = Include(file, m_RootPlace, [], 0);
    }

    /// <summary>Where the value at a path of the expanded file, such as "Data.m_Items[3].m_Name", was written.</summary>
    public JsonPlace PlaceOf(string path)
    {
        var (node, place) = (m_Root, m_RootPlace);
        foreach (Match step in PathStep().Matches(path))
        {
            var index = step.Groups["index"].Success ? int.Parse(step.Groups["index"].Value) : -1;
            node = index >= 0 ? (node as List<object?>)?.ElementAtOrDefault(index) : (node as Members)?.GetValueOrDefault(step.Value);
            place = node != null && m_Places.TryGetValue(node, out var known) ? known
                : index >= 0 ? place.Item(index) : place.Member(step.Value);
        }
        return place;
    }

    [GeneratedRegex(@"\[(?<index>\d+)\]|[^.\[]+")]
    private static partial Regex PathStep();

    [GeneratedRegex(@"<(\w+)>")]
    private static partial Regex Parameter();

    private static JsonException Problem(JsonPlace place, string message) => new($"{place}: {message}");

    private object? Include(string file, JsonPlace from, Members patterns, int depth)
    {
        var text = loadText(file) ?? throw Problem(from, $"there is no file \"{file}\"");
        var place = new JsonPlace(file, "");
        object? json;
        try
        {
            json = JsonDictionary.Parse(text);
        }
        catch (JsonException error)
        {
            throw Problem(place, error.Message);
        }
        return Expand(json, place, patterns, depth + 1);
    }

    private object? Expand(object? json, JsonPlace place, Members patterns, int depth)
    {
        if (depth > MaxDepth)
        {
            throw Problem(place, "a file or a pattern contains itself");
        }
        var expanded = json switch
        {
            List<object?> items => ExpandItems(items, place, patterns, depth + 1),
            Members members => ExpandMembers(members, place, patterns, depth + 1),
            _ => json,
        };
        if (expanded is Members or List<object?>)
        {
            m_Places.TryAdd(expanded, place);
        }
        return expanded;
    }

    private List<object?> ExpandItems(List<object?> items, JsonPlace place, Members patterns, int depth)
    {
        var expanded = new List<object?>(items.Count);
        for (var i = 0; i < items.Count; i++)
        {
            var item = Expand(items[i], place.Item(i), patterns, depth);
            expanded.AddRange(items[i] is Members && item is List<object?> several ? several : [item]);
        }
        return expanded;
    }

    private object? ExpandMembers(Members members, JsonPlace place, Members patterns, int depth)
    {
        if (members.GetValueOrDefault("$patterns") is Members defined)
        {
            patterns = defined.UnionBy(patterns, pattern => pattern.Key).ToDictionary();
        }
        var used = new HashSet<string> { "$patterns", "$include", "$items", "$use" };
        object? result;
        if (members.TryGetValue("$include", out var file))
        {
            result = Include($"{file}", place, patterns, depth);
        }
        else if (members.TryGetValue("$items", out var items))
        {
            result = Expand(items, place, patterns, depth);
        }
        else if (members.TryGetValue("$use", out var name))
        {
            var pattern = patterns.GetValueOrDefault($"{name}") ?? throw Problem(place, $"there is no pattern \"{name}\"");
            if (pattern is List<object?> { Count: 0 })
            {
                // An empty pattern switches its uses off, whatever they pass.
                return new List<object?>();
            }
            result = Expand(Fill(pattern, members, used, place), place, patterns, depth);
        }
        else
        {
            result = new Members();
        }
        foreach (var (key, value) in members.Where(member => !used.Contains(member.Key)))
        {
            var target = result as Members ?? throw Problem(place, $"nothing asks for \"{key}\"");
            Overlay(target, key, Expand(value, place.Member(key), patterns, depth));
        }
        return result;
    }

    private static void Overlay(Members target, string key, object? value)
    {
        if (target.GetValueOrDefault(key) is Members below && value is Members above)
        {
            foreach (var member in above)
            {
                Overlay(below, member.Key, member.Value);
            }
        }
        else
        {
            target[key] = value;
        }
    }

    private static object? Fill(object? pattern, Members arguments, HashSet<string> used, JsonPlace place)
    {
        switch (pattern)
        {
            case Members members:
                return members.ToDictionary(member => member.Key, member => Fill(member.Value, arguments, used, place));
            case List<object?> items:
                return items.ConvertAll(item => Fill(item, arguments, used, place));
            case string text when Parameter().Match(text) is { Success: true } first:
                // A text that is nothing but a parameter becomes the argument itself, be it a number or an array.
                return first.Length == text.Length ? Argument(first) : Parameter().Replace(text, match => $"{Argument(match)}");
            default:
                return pattern;
        }

        object? Argument(Match parameter)
        {
            var name = parameter.Groups[1].Value;
            used.Add(name);
            return arguments.TryGetValue(name, out var value) ? value : throw Problem(place, $"the pattern needs \"{name}\"");
        }
    }
}
