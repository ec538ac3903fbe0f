/*
 * Finds marked methods by class and name. Lookups go through TableOf, which has Build collect a
 * class's methods by reflection on first use and keeps the table in a shared dictionary. Require
 * logs a missing name but still answers null, so its callers must check.
 */
using System.Collections.Concurrent;
using System.Reflection;

namespace Engine;

/// <summary>Which methods can be called by name: one table for each class, built when it is first asked.</summary>
public static class CallableMethods
{
    /// <summary>
    /// Build visits the base classes itself; without DeclaredOnly an inherited method would turn up
    /// again for the classes below its own.
    /// </summary>
    private const BindingFlags Declared = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    private static readonly ConcurrentDictionary<Type, Dictionary<string, CallableMethod[]>> s_Tables = new();

    /// <summary>Among methods of one name, the one that fits the argument is preferred.</summary>
    public static CallableMethod? Find(Type type, string name, object? argument = null)
    {
        if (!TableOf(type).TryGetValue(name, out CallableMethod[]? overloads))
        {
            return null;
        }

        foreach (CallableMethod overload in overloads)
        {
            if (overload.FitsExactly(argument))
            {
                return overload;
            }
        }

        // Without an exact fit this is the overload that takes no parameter, if there is one,
        // since Build puts those first.
        return overloads[0];
    }

    /// <summary>Like <see cref="Find"/>, where a missing method is an error.</summary>
    public static CallableMethod? Require(Component target, string name, object? argument = null)
    {
        CallableMethod? method = Find(target.GetType(), name, argument);
        if (method == null)
        {
            Logger.ErrorOnce($"[{target.GetType().Name}] There is no callable method '{name}'.", target);
        }

        return method;
    }

    /// <summary>
    /// Builds missing tables as it goes and stops at the first class that has the name.
    /// </summary>
    public static bool ExistsAnywhere(string name) => ContentTypes.DerivedFrom(typeof(Component)).Any(type => TableOf(type).ContainsKey(name));

    internal static CallableMethod[] Overloads(Type type, string name) => TableOf(type).GetValueOrDefault(name, []);

    /// <summary>
    /// Threads that meet here may each build the table; the last one stored stays, and both list
    /// the same methods.
    /// </summary>
    private static Dictionary<string, CallableMethod[]> TableOf(Type type) =>
        s_Tables.TryGetValue(type, out var table) ? table : s_Tables[type] = Build(type);

    private static Dictionary<string, CallableMethod[]> Build(Type type) => type.SelfAndBases()
        .SelectMany(declaring => declaring.GetMethods(Declared))
        .Where(method => method.IsDefined(typeof(CallableAttribute), inherit: false))
        .Select(method => new CallableMethod(method))
        .OrderBy(method => method.ParameterType != null)
        .GroupBy(method => method.Name)
        .ToDictionary(overloads => overloads.Key, overloads => overloads.ToArray());
}
