/*
 * Finds by reflection the members of a class that content may fill, and wraps each as a getter and
 * a setter. Of answers a table by member name, built when a type is first asked for and then kept.
 * Copier and ContentCache walk these tables to carry values over or to reset them.
 */
using System.Collections.Concurrent;
using System.Reflection;

namespace Engine;

/// <summary>A field or property that content fills: a public field, or one marked <see cref="AuthoredAttribute"/>.</summary>
internal sealed class AuthoredMember
{
    private const BindingFlags Declared = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    /// <summary>
    /// Concurrent because ContentCache.ReadAhead also fills it from another thread; if two threads
    /// build the same table, either will do.
    /// </summary>
    private static readonly ConcurrentDictionary<Type, Dictionary<string, AuthoredMember>> s_Tables = new();

    private AuthoredMember(MemberInfo member)
    {
        IsMessageName = member.IsDefined(typeof(MessageNameAttribute));
        if (member is PropertyInfo property)
        {
            (Type, Get, Set) = (property.PropertyType, property.GetValue, property.SetValue);
        }
        else
        {
            var field = (FieldInfo)member;
            (Type, Get, Set) = (field.FieldType, field.GetValue, field.SetValue);
        }
    }

    public Type Type { get; }

    public Func<object, object?> Get { get; }

    public Action<object, object?> Set { get; }

    public bool IsMessageName { get; }

    public static Dictionary<string, AuthoredMember> Of(Type type) => s_Tables.TryGetValue(type, out var table) ? table : s_Tables[type] = Build(type);

    /// <summary>
    /// Asking each level for its declared members also finds the private ones of base classes. The
    /// most derived comes first, so DistinctBy keeps an override and ToDictionary meets no name
    /// twice.
    /// </summary>
    private static Dictionary<string, AuthoredMember> Build(Type type) => type.SelfAndBases()
        .SelectMany(declaring => declaring.GetFields(Declared).Concat<MemberInfo>(declaring.GetProperties(Declared)))
        .Where(IsAuthored)
        .DistinctBy(member => member.Name)
        .ToDictionary(member => member.Name, member => new AuthoredMember(member));

    private static bool IsAuthored(MemberInfo member) => member.IsDefined(typeof(AuthoredAttribute), inherit: false)
        || (member is FieldInfo { IsPublic: true, IsInitOnly: false } field && !field.FieldType.IsAssignableTo(typeof(Delegate)));
}
