using System.Collections;
using System.Reflection;
using System.Text.Json;

namespace Engine;

/// <summary>
/// Fills authored members from the JSON of scenes, templates, assets and flows. A bad field is reported and keeps its default;
/// the others are still read. The game's data, in ".json" files, is the <see cref="GraphReader"/>'s.
/// </summary>
internal sealed class ValueReader(Action<string> report, ReferenceScope? scope = null, Transform? owner = null)
{
    private const string TypeKey = "$type";
    private const char AppendMark = '+';

    private static readonly Dictionary<Type, MethodInfo?> s_OwnFormats = [];

    /// <summary>Runs a piece of loading and reports what goes wrong in it, in our words or in those of the JSON library.</summary>
    public static void Guard(Action<string> report, string field, Action load)
    {
        try
        {
            load();
        }
        catch (Exception exception)
        {
            Tell(exception, report, field);
        }
    }

    /// <summary>What <see cref="Guard"/> does with an exception, for loops that run too often to make a delegate each time.</summary>
    public static void Tell(Exception exception, Action<string> report, string field)
    {
        Exception cause = exception is TargetInvocationException { InnerException: { } inner } ? inner : exception;
        string problem = cause is ContentException or InvalidOperationException or FormatException ? cause.Message : cause.ToString();
        if (cause is not AlreadyToldException)
        {
            report(field == "" ? problem : $"{field}: {problem}");
        }
    }

    public static IEnumerable<JsonElement> OneOrMany(JsonElement json) => json.ValueKind == JsonValueKind.Array ? json.EnumerateArray() : [json];

    /// <summary>A type with <c>static T FromContent(JsonElement)</c> reads itself, and is shared rather than copied.</summary>
    public static MethodInfo? OwnFormat(Type type) => s_OwnFormats.TryGetValue(type, out MethodInfo? method)
        ? method
        : s_OwnFormats[type] = type.GetMethod("FromContent", BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic);

    /// <summary>An instance with class defaults of the declared type, or of the one that "$type" names.</summary>
    public static object Instantiate(JsonElement json, Type declared)
    {
        Type type = json.TryGetProperty(TypeKey, out JsonElement name)
            ? ContentTypes.Find(name.GetString()!, declared) ?? throw new ContentException($"there is no {declared.Name} called '{name}'")
            : declared;
        return type.IsAbstract
            ? throw new ContentException($"\"{TypeKey}\" must say which {declared.Name} this is")
            : Activator.CreateInstance(type, nonPublic: true)!;
    }

    public void Fill(object target, JsonElement json, string path)
    {
        Dictionary<string, AuthoredMember> members = AuthoredMember.Of(target.GetType());
        foreach (JsonProperty entry in json.EnumerateObject())
        {
            string name = entry.Name;
            if (name == TypeKey)
            {
                continue;
            }

            string field = path == "" ? name : $"{path}.{name}";
            try
            {
                AuthoredMember member = members.GetValueOrDefault(name.TrimEnd(AppendMark))
                    ?? throw new ContentException($"{target.GetType().Name} has no such field");
                object? value = Read(entry.Value, member.Type, member, field, target);
                if (member.IsMessageName && value is string { Length: > 0 } message && !CallableMethods.ExistsAnywhere(message))
                {
                    throw new ContentException($"no component hears the message '{message}'");
                }

                member.Set(target, name.EndsWith(AppendMark) ? Append(member.Get(target), value, member.Type) : value);
            }
            catch (Exception exception)
            {
                Tell(exception, report, field);
            }
        }

        (target as IAuthoredRecord)?.OnLoaded();
        (target as Asset)?.Loaded();
    }

    public object? Read(JsonElement json, Type type, AuthoredMember? member, string field, object? holder = null)
    {
        if (json.ValueKind == JsonValueKind.Null && (!type.IsValueType || Nullable.GetUnderlyingType(type) != null))
        {
            return null;
        }

        type = Nullable.GetUnderlyingType(type) ?? type;
        if (PlainValues.Readers.TryGetValue(type, out var readPlain))
        {
            return readPlain(json);
        }

        if (type.IsEnum)
        {
            return PlainValues.ReadEnum(json, type);
        }

        if (OwnFormat(type) is { } ownFormat)
        {
            return ownFormat.Invoke(null, [json]);
        }

        if (type.IsAssignableTo(typeof(IList)))
        {
            return ReadList(json, type, field);
        }

        if (type.IsAssignableTo(typeof(IDictionary)))
        {
            return ReadMap(json, type, field);
        }

        if (type.IsAssignableTo(typeof(ConfigurableEventBase)))
        {
            var configured = (ConfigurableEventBase)Activator.CreateInstance(type)!;
            configured.Calls = [.. OneOrMany(json).Select(call => ReadCall(call, configured.ValueType, field))];
            return configured;
        }

        if (json.ValueKind == JsonValueKind.String && (type.IsInterface || type.IsAssignableTo(typeof(EngineObject))))
        {
            return ReadReference(json.GetString()!, type);
        }

        if (type == typeof(SceneObject) || type.IsAssignableTo(typeof(Component)))
        {
            throw new ContentException("a reference is written as a text");
        }

        // A record that is there already keeps the fields that are not named: its defaults, or what a template gave it.
        object? present = json.TryGetProperty(TypeKey, out _) || type.IsAssignableTo(typeof(Asset)) ? null : member?.Get(holder!);
        object record = present is null or EngineObject ? Instantiate(json, type) : present;
        Fill(record, json, field);
        return record;
    }

    public static Type ElementOf(Type list) => list.GetElementType() ?? list.GetGenericArguments()[0];

    public static IList MakeList(Type type, object?[] values)
    {
        var array = Array.CreateInstance(ElementOf(type), values.Length);
        values.CopyTo(array, 0);
        return type.IsArray ? array : (IList)Activator.CreateInstance(type, [array])!;
    }

    private static IList Append(object? present, object? more, Type type) => more is IList added
        ? MakeList(type, [.. (present as IList)?.Cast<object?>() ?? [], .. added.Cast<object?>()])
        : throw new ContentException("only a list can be added to");

    private IList ReadList(JsonElement json, Type type, string field) =>
        MakeList(type, [.. OneOrMany(json).Select((value, index) => Read(value, ElementOf(type), null, $"{field}[{index}]"))]);

    private IDictionary ReadMap(JsonElement json, Type type, string field)
    {
        Type[] types = type.GetGenericArguments();
        var map = (IDictionary)Activator.CreateInstance(type)!;
        foreach (JsonProperty entry in json.EnumerateObject())
        {
            string at = $"{field}[{entry.Name}]";
            Guard(report, at, () =>
            {
                object key = types[0].IsEnum ? PlainValues.ReadEnum(JsonSerializer.SerializeToElement(entry.Name), types[0]) : entry.Name;
                map.Add(map.Contains(key) ? throw new ContentException("this key stands twice") : key, Read(entry.Value, types[1], null, at));
            });
        }

        return map;
    }

    /// <summary>An object or component of the same file, a template or an asset. ":Class" at the end picks the component.</summary>
    private EngineObject ReadReference(string reference, Type type)
    {
        if (reference.Split(':') is [var path, var className])
        {
            return ReadReference(path, ContentTypes.Find(className, type) ?? throw new ContentException($"there is no {type.Name} called '{className}'"));
        }

        if (scope == null || !ReferenceScope.IsLocal(reference))
        {
            return Content.Load(reference, type) ?? throw Content.Missing(reference, type.Name);
        }

        SceneObject found = scope.Find(reference, owner!);
        return type.IsInstanceOfType(found) ? found : found.GetComponent(type) ?? throw new ContentException($"'{reference}' has no {type.Name}");
    }

    private ConfiguredCall ReadCall(JsonElement json, Type? raised, string field)
    {
        bool nameOnly = json.ValueKind == JsonValueKind.String;
        string[] keys = nameOnly ? ["method"] : [.. json.EnumerateObject().Select(entry => entry.Name).Order()];
        if (keys is not (["method"] or ["method", "target"] or ["argument", "method"] or ["argument", "method", "target"]))
        {
            throw new ContentException("a call has a \"method\", and perhaps a \"target\" and an \"argument\"");
        }

        string name = (nameOnly ? json : json.GetProperty("method")).GetString()!;
        string? reference = keys.Contains("target") ? json.GetProperty("target").GetString() : null;
        JsonElement argument = default;
        bool constant = !nameOnly && json.TryGetProperty("argument", out argument);
        foreach (Component candidate in Listeners(reference))
        {
            foreach (CallableMethod method in CallableMethods.Overloads(candidate.GetType(), name).OrderBy(method => method.ParameterType != raised))
            {
                if (constant ? method.ParameterType != null : raised == null || method.ParameterType?.IsAssignableFrom(raised) != false)
                {
                    return new ConfiguredCall(candidate, method, constant ? Read(argument, method.ParameterType!, null, field) : null);
                }
            }
        }

        throw new ContentException($"nothing on '{reference ?? "the way from the root"}' has a fitting callable method '{name}'");
    }

    /// <summary>A call without a target is for the root of its file, or else for what lies between that and its owner.</summary>
    private IEnumerable<Component> Listeners(string? reference)
    {
        if (reference != null)
        {
            EngineObject target = ReadReference(reference, typeof(EngineObject));
            return target is Component named ? [named] : ((SceneObject)target).Components;
        }

        List<Component> listeners = [];
        for (Transform? at = owner; at != null; at = scope!.Roots.Contains(at) ? null : at.Parent)
        {
            listeners.InsertRange(0, at.SceneObject.Components);
        }

        return listeners;
    }
}
