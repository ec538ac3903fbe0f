using System.Collections.Concurrent;
using System.Reflection;

namespace Zimbler.Data;

/// <summary>What the marks of a class say, read once: its version and its saved fields in the order they are stored.</summary>
internal sealed class SavedLayout
{
    private static readonly ConcurrentDictionary<Type, SavedLayout> s_Layouts = new();

    private SavedLayout(Type type)
    {
        List<FieldInfo> fields = [.. FieldsOf(type)];
        Version = VersionOf(type);
        Cells = [.. fields.Where(field => field.FieldType.IsAssignableTo(typeof(Variable)))];
        Members = [.. fields
            .Where(field => field.IsDefined(typeof(SavedAttribute)))
            .Select(field => new Member(field, VersionOf(field), field.GetCustomAttribute<DeprecatedAttribute>()))];
    }

    public VersionAttribute? Version { get; }

    public Member[] Members { get; }

    /// <summary>The fields that hold a <see cref="Variable"/>.</summary>
    public FieldInfo[] Cells { get; }

    public static SavedLayout Of(Type type) => s_Layouts.GetOrAdd(type, static key => new SavedLayout(key));

    /// <summary>
    /// Gives the saved fields what they hold in a new object. What a readonly field refers to stays, and is its owner's to clear.
    /// </summary>
    public static void Reset(object owner)
    {
        object blank = Activator.CreateInstance(owner.GetType())!;
        foreach ((FieldInfo field, _, _) in Of(owner.GetType()).Members)
        {
            if (!field.IsInitOnly && !field.IsDefined(typeof(LastingAttribute)))
            {
                field.SetValue(owner, field.GetValue(blank));
            }
        }
    }

    private static VersionAttribute? VersionOf(MemberInfo member) =>
        member.GetCustomAttributes<VersionAttribute>(inherit: false).FirstOrDefault(mark => mark is not DeprecatedAttribute);

    // The class's own fields, then what its bases do not keep private, nearest first.
    private static IEnumerable<FieldInfo> FieldsOf(Type type)
    {
        const BindingFlags Declared = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
        for (Type? owner = type; owner != null; owner = owner.BaseType)
        {
            foreach (FieldInfo field in owner.GetFields(Declared).OrderBy(field => field.MetadataToken))
            {
                if (owner == type || !field.IsPrivate)
                {
                    yield return field;
                }
            }
        }
    }

    public sealed record Member(FieldInfo Field, VersionAttribute? Added, VersionAttribute? Dropped);
}
