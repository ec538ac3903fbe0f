/*
 * Turns an object graph into the plain values that JsonDictionary.Write prints. WriteGraph walks
 * the graph once to find objects met more than once and, if there are any, walks it again to mark
 * them. Write wraps a value in its "$" keys, and WriteValue picks its shape, calling Write again
 * for elements, map values and fields. m_SharedIds carries the first walk's finds into the second,
 * while m_Seen must start each walk empty.
 */
using System.Collections;
using Members = System.Collections.Generic.Dictionary<string, object?>;

namespace Engine;

/// <summary>One write of a <see cref="GraphSerializer"/>.</summary>
internal sealed class GraphWriter(GraphSerializer settings)
{
    private const int MaxDepth = 60;

    private readonly HashSet<object> m_Seen = new(ReferenceEqualityComparer.Instance);
    private readonly Dictionary<object, string> m_SharedIds = new(ReferenceEqualityComparer.Instance);

    public static object? WriteGraph(GraphSerializer settings, Type type, object? value)
    {
        var writer = new GraphWriter(settings);
        var json = writer.Write(type, value, 0);
        if (writer.m_SharedIds.Count == 0)
        {
            return json;
        }

        // Only now is it known which objects need an "$id" where they first stand.
        writer.m_Seen.Clear();
        return writer.Write(type, value, 0);
    }

    private object? Write(Type declared, object? value, int depth)
    {
        if (value == null)
        {
            return null;
        }
        // The root has depth 0, so 60 levels below it pass and the 61st fails. Plain mode tracks
        // no objects, so there this is also what ends a cycle.
        if (depth > MaxDepth)
        {
            throw new JsonFailure(JsonResult.Error($"{declared.Name} is nested too deeply"));
        }
        if (settings.Plain)
        {
            return value is Enum member ? Convert.ToInt64(member) : WriteValue(value, depth);
        }

        var type = value.GetType();
        var members = new Members();
        // Boxing gives a value type a new identity each time, and equal texts or empty arrays may
        // be one instance by chance, so none of these count as shared.
        if (!type.IsValueType && value is not (string or Array { Length: 0 }))
        {
            // The object is entered before its fields are walked, so one that holds itself ends in
            // a "$ref" instead of recursing.
            if (!m_Seen.Add(value))
            {
                m_SharedIds.TryAdd(value, m_SharedIds.Count.ToString());
                return new Members { ["$ref"] = m_SharedIds[value] };
            }
            if (m_SharedIds.TryGetValue(value, out var id))
            {
                members["$id"] = id;
            }
        }
        // A filled int? arrives boxed as int, so the declared type is unwrapped first; otherwise
        // it would need a "$type".
        if (type != (Nullable.GetUnderlyingType(declared) ?? declared))
        {
            members["$type"] = settings.Types.GetValueOrDefault(type.Name) == type
                ? type.Name
                : throw new JsonFailure(JsonResult.Error($"\"{type.Name}\" is no known kind of {declared.Name}"));
        }
        if (JsonRecord.Of(type).Version is { } version)
        {
            members["$version"] = version;
        }
        return Join(members, WriteValue(value, depth));
    }

    private static object? Join(Members members, object? json)
    {
        if (members.Count == 0)
        {
            return json;
        }
        // A list or a scalar has no room for "$" keys, so a shared list becomes {"$id": "0",
        // "$content": [...]}.
        foreach (var (key, value) in json as Members ?? new Members { ["$content"] = json })
        {
            members[key] = value;
        }
        return members;
    }

    private object? WriteValue(object value, int depth)
    {
        var type = value.GetType();
        if (settings.Converters.TryGetValue(type, out var converter))
        {
            var result = converter.TryWrite(value, out var json);
            return result.Succeeded ? json : throw new JsonFailure(result);
        }
        if (JsonScalars.Covers(type))
        {
            return JsonScalars.Write(value);
        }
        if (JsonRecord.ElementOf(type) is { } element)
        {
            // ToList makes the walk happen now; a lazy sequence would leave m_SharedIds unfilled
            // when WriteGraph checks it.
            return ((IEnumerable)value).Cast<object?>().Select(item => Write(element, item, depth + 1)).ToList();
        }
        if (JsonRecord.MapValueOf(type) is { } valueType)
        {
            var map = (IDictionary)value;
            return map.Keys.Cast<string>().ToDictionary(key => key, key => Write(valueType, map[key], depth + 1));
        }
        return JsonRecord.Of(type).Fields
            .Where(field => field.Value.IsPublic || !settings.Plain)
            .ToDictionary(field => field.Key, field => Write(field.Value.FieldType, field.Value.GetValue(value), depth + 1));
    }
}
