/*
 * Turns a parsed JSON tree of dictionaries, lists and scalars into an object of the wanted type.
 * Read calls itself for every field, element and map value; beneath it, ReadOrFail settles
 * references, types and nulls, and ReadValue picks a converter, scalar, list, map or record, in
 * that order. Objects with an "$id" gather in m_Shared as the read goes on, so an id must stand
 * before the "$ref" that names it, and a reader used twice would carry ids over.
 */
using System.Collections;
using Members = System.Collections.Generic.Dictionary<string, object?>;

namespace Engine;

/// <summary>
/// One read of a <see cref="GraphSerializer"/>, so of the game's data: the ".json" files, and what a server sends in their form.
/// All other content is read by the <see cref="ValueReader"/>.
/// </summary>
internal sealed class GraphReader(GraphSerializer settings)
{
    private readonly Dictionary<string, object> m_Shared = [];

    /// <summary>
    /// With OnMistake set, a failure costs only the innermost value around it: an unfit number in a
    /// list of int is reported and becomes 0, and its neighbours are still read. Without it, the
    /// failure ends the whole read.
    /// </summary>
    public object? Read(Type type, object? json, string path)
    {
        try
        {
            return ReadOrFail(type, json, path);
        }
        catch (JsonFailure failure) when (settings.OnMistake != null)
        {
            settings.OnMistake(failure.Result);
            return ReadOrFail(type, null, path);
        }
    }

    /// <summary>
    /// Each level adds ".key" or "[index]", so from an empty root ".items[2].name" is shown as
    /// "items[2].name".
    /// </summary>
    private static JsonFailure Failure(JsonResult result, string path) => new(result with { Path = path.TrimStart('.') });

    private object? ReadOrFail(Type type, object? json, string path)
    {
        string? id = null;
        // In plain mode the "$" keys have no meaning here and are left to be read as ordinary
        // members.
        if (!settings.Plain && json is Members members)
        {
            if (members.TryGetValue("$ref", out var reference))
            {
                return m_Shared.TryGetValue($"{reference}", out var shared) && type.IsInstanceOfType(shared)
                    ? shared
                    : throw Failure(JsonResult.Error($"No earlier {type.Name} has the id \"{reference}\""), path);
            }
            type = ConcreteType(type, members, path);
            id = members.GetValueOrDefault("$id")?.ToString();
            // Lets a value that is no object carry an id: {"$id": "1", "$content": [1, 2]} is the
            // list [1, 2], shared as "1".
            json = members.GetValueOrDefault("$content", json);
        }
        if (json == null)
        {
            // A converter may supply its own default for a value type; a nullable one without a
            // converter ends as null.
            return type.IsValueType
                ? settings.Converters.GetValueOrDefault(type)?.CreateValue() ?? Activator.CreateInstance(type)
                : null;
        }
        return ReadValue(Nullable.GetUnderlyingType(type) ?? type, json, id, path);
    }

    private object? ReadValue(Type type, object json, string? id, string path)
    {
        // Asked first, so a converter overrides the built-in reading of scalars, lists and
        // records.
        if (settings.Converters.TryGetValue(type, out var converter))
        {
            var result = converter.TryRead(json, out var converted);
            return result.Succeeded ? Share(id, converted) : throw Failure(result, path);
        }
        if (JsonScalars.Covers(type))
        {
            return JsonScalars.Read(type, json) ?? throw Failure(JsonResult.Expected(type.Name, json), path);
        }
        if (JsonRecord.ElementOf(type) is { } element)
        {
            var items = json as List<object?> ?? throw Failure(JsonResult.Expected("array", json), path);
            return ReadList(type, element, items, id, path);
        }
        var members = json as Members ?? throw Failure(JsonResult.Expected("object", json), path);
        // Shared before its members are read, so that a child's "$ref" can point back to the
        // object around it.
        var target = Share(id, Create(type, path))!;
        if (JsonRecord.MapValueOf(type) is { } valueType)
        {
            foreach (var (key, value) in members.Where(member => settings.Plain || member.Key != "$id"))
            {
                ((IDictionary)target)[key] = Read(valueType, value, $"{path}.{key}");
            }
        }
        else
        {
            ReadFields(target, members, path);
        }
        return target;
    }

    private Type ConcreteType(Type declared, Members members, string path)
    {
        // The declared type's own short name needs no entry in settings.Types.
        if (!members.TryGetValue("$type", out var name) || declared.Name.Equals(name))
        {
            return declared;
        }
        return settings.Types.TryGetValue($"{name}", out var type) && declared.IsAssignableFrom(type)
            ? type
            : throw Failure(JsonResult.Error($"\"{name}\" is no known kind of {declared.Name}"), path);
    }

    /// <summary>
    /// Private constructors will do, but a class that is abstract or has no parameterless
    /// constructor fails here.
    /// </summary>
    private static object Create(Type type, string path) =>
        FieldMapper.CanCreate(type)
            ? Activator.CreateInstance(type, nonPublic: true)!
            : throw Failure(JsonResult.Error($"A {type.Name} needs a \"$type\""), path);

    private IList ReadList(Type type, Type element, List<object?> items, string? id, string path)
    {
        // The argument is an array's length and a list's capacity.
        var list = (IList)Share(id, Activator.CreateInstance(type, items.Count))!;
        for (var i = 0; i < items.Count; i++)
        {
            // In plain mode a null element becomes a blank one, such as "" in a list of strings.
            var item = Read(element, items[i], $"{path}[{i}]") ?? (settings.Plain ? FieldMapper.Blank(element) : null);
            if (type.IsArray)
            {
                // An array has a fixed size, so Add would throw.
                list[i] = item;
            }
            else
            {
                list.Add(item);
            }
        }
        return list;
    }

    private void ReadFields(object target, Members members, string path)
    {
        var record = JsonRecord.Of(target.GetType());
        if (record.Version != null && members.TryGetValue("$version", out var version) && !record.Version.Equals(version))
        {
            // A mismatch gives up the whole record, not just the key. It is only looked for when
            // both the type and the text state a version.
            throw Failure(JsonResult.Warning($"Expected version {record.Version} but found {version}"), path);
        }
        foreach (var (key, value) in members)
        {
            // Plain mode sees public fields only; the name of any other counts as unknown.
            if (record.Fields.TryGetValue(key, out var field) && (field.IsPublic || !settings.Plain))
            {
                // A struct stays boxed in target, so the field is set on the very object that is
                // returned.
                field.SetValue(target, Read(field.FieldType, value, $"{path}.{key}"));
            }
            else if (settings.WarnOfUnknownKeys && key is not ("$type" or "$version" or "$id"))
            {
                // With OnMistake the key is skipped and the loop goes on; without it even this
                // warning ends the read.
                var failure = Failure(JsonResult.Warning($"{target.GetType().Name} has no field \"{key}\""), path);
                (settings.OnMistake ?? throw failure)(failure.Result);
            }
        }
        if (settings.Plain)
        {
            // Comes last, to fill both the fields that the text left out and those it set to null.
            FieldMapper.FillAbsent(target, []);
        }
    }

    /// <summary>
    /// Passes the value through, noting it if it has an id; a repeated id replaces the earlier
    /// object.
    /// </summary>
    private object? Share(string? id, object? value)
    {
        if (id != null && value != null)
        {
            m_Shared[id] = value;
        }
        return value;
    }
}
