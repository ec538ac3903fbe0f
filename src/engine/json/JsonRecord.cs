using System.Collections.Concurrent;
using System.Reflection;
using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>The stored fields of a type: all that are neither read-only, <c>[NonSerialized]</c> nor a property's own.</summary>
public sealed class JsonRecord
{
    private const BindingFlags Declared =
        BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    private static readonly ConcurrentDictionary<Type, JsonRecord> s_Known = new();

    private JsonRecord(Type type)
    {
        var fields = type.BaseType == null ? [] : new OrderedDictionary<string, FieldInfo>(Of(type.BaseType).Fields);
        foreach (var field in type.GetFields(Declared).Where(IsStored).OrderBy(field => field.MetadataToken))
        {
            fields[field.GetCustomAttribute<JsonKeyAttribute>()?.Key ?? field.Name] = field;
        }
        Fields = fields;
        Version = type.GetCustomAttribute<JsonVersionAttribute>()?.Label;
    }

    /// <summary>By key, inherited fields first, in the order of declaration.</summary>
    public IReadOnlyDictionary<string, FieldInfo> Fields { get; }

    public string? Version { get; }

    public static JsonRecord Of(Type type) => s_Known.GetOrAdd(type, unknown => new JsonRecord(unknown));

    /// <summary>The element type of an array or a list, else null.</summary>
    internal static Type? ElementOf(Type type) => type.IsArray ? type.GetElementType() : ArgumentOf(type, typeof(List<>));

    /// <summary>The value type of a dictionary keyed by text, else null.</summary>
    internal static Type? MapValueOf(Type type) =>
        ArgumentOf(type, typeof(Dictionary<,>)) == typeof(string) ? type.GenericTypeArguments[1] : null;

    private static Type? ArgumentOf(Type type, Type generic) =>
        type.IsGenericType && type.GetGenericTypeDefinition() == generic ? type.GenericTypeArguments[0] : null;

    private static bool IsStored(FieldInfo field) =>
        !field.IsInitOnly
        && !field.IsDefined(typeof(NonSerializedAttribute))
        && !field.IsDefined(typeof(CompilerGeneratedAttribute));
}
