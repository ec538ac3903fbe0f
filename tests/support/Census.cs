using System.Reflection;
using System.Runtime.CompilerServices;
using Zimbler;

namespace Tests;

/// <summary>
/// Counts, by type, every object that the static fields of engine and game keep alive: scene objects, listeners, assets and all
/// that hangs on them. Unlike the size of the heap it is the same in every run, and it says what has grown.
/// </summary>
internal sealed class Census
{
    private const BindingFlags Own = BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    private readonly Dictionary<Type, (int Count, Link? Farthest)> m_Found = [];

    public Census()
    {
        var seen = new HashSet<object>(ReferenceEqualityComparer.Instance);
        var fields = new Dictionary<Type, FieldInfo[]>();
        var open = new Queue<(object? Thing, Link Link)>(Roots().Select(field => (field.GetValue(null), new Link(field, null))));
        while (open.TryDequeue(out var next))
        {
            if (next is not ({ } thing, var link) || IsOutside(thing) || !thing.GetType().IsValueType && !seen.Add(thing))
            {
                continue;
            }

            Type type = thing.GetType();
            if (!type.IsValueType)
            {
                // The same listener, added again and again, makes no new object.
                m_Found[type] = (this[type] + (thing is Delegate listeners ? listeners.GetInvocationList().Length : 1), link);
            }

            foreach (object? element in thing is Array array && HoldsReferences(type.GetElementType()!) ? array : Array.Empty<object>())
            {
                open.Enqueue((element, link));
            }

            foreach (FieldInfo field in fields.GetValueOrDefault(type) ?? (fields[type] = [.. FieldsOf(type, BindingFlags.Instance)]))
            {
                open.Enqueue((field.GetValue(thing), new Link(field, link)));
            }
        }
    }

    public int this[Type type] => m_Found.GetValueOrDefault(type).Count;

    /// <summary>Each type of which there are more than that many new objects, with the fields that lead to one of them.</summary>
    public IEnumerable<string> GrownSince(Census earlier, int byMoreThan) => m_Found
        .Where(found => found.Value.Count - earlier[found.Key] > byMoreThan)
        .Select(found => $"{found.Value.Count - earlier[found.Key]} more of {found.Key}: {found.Value.Farthest}");

    // The test's own records, the files that stand for the disk, the ring of the latest analytics, and the runtime's affairs.
    private static bool IsOutside(object thing) =>
        thing is WorldTest or TestPlayer or IDataFolder or AnalyticsEvent or MemberInfo or Assembly or Thread or Task or Pointer or WeakReference;

    private static IEnumerable<FieldInfo> Roots() => ((Assembly[])[typeof(World).Assembly, typeof(ZimblerGame).Assembly])
        .SelectMany(assembly => assembly.GetTypes())
        .Where(type => !type.ContainsGenericParameters && !type.IsDefined(typeof(CompilerGeneratedAttribute)))
        .SelectMany(type => FieldsOf(type, BindingFlags.Static))
        .Where(field => !field.IsLiteral);

    private static IEnumerable<FieldInfo> FieldsOf(Type? type, BindingFlags kind) => type == null
        ? []
        : type.GetFields(Own | kind).Where(field => HoldsReferences(field.FieldType)).Concat(FieldsOf(type.BaseType, kind));

    private static bool HoldsReferences(Type type) =>
        type is { IsPrimitive: false, IsPointer: false, IsFunctionPointer: false, IsEnum: false }
        && (!type.IsValueType || type.GetFields(Own | BindingFlags.Instance).Any(field => HoldsReferences(field.FieldType)));

    private sealed record Link(FieldInfo Field, Link? Before)
    {
        public override string ToString() => Before == null ? $"{Field.DeclaringType!.Name}.{Field.Name}" : $"{Before} > {Field.Name}";
    }
}
