/*
 * Answers which components of an object, its children or its parents have an interface, by handing
 * the work to the object's own generic look-ups. Those that return lists fill a new one for each
 * call. GetOrBuildTypes works apart from them: it reflects over the loaded assemblies and keeps
 * its answer per interface in a static map.
 */
namespace Zimbler.Foundation;

/// <summary>Component look-ups by interface that bring their own list.</summary>
public static class SceneObject_GetInterfacesInChildren
{
    /// <summary>
    /// Entries are not removed or rebuilt, so types from an assembly loaded after the first call
    /// for an interface stay out of its answer. Abstract component classes are listed too, as the
    /// filter tests assignability only.
    /// </summary>
    private static readonly Dictionary<Type, Type[]> s_InterfaceTypeMap = [];

    /// <summary>Every loaded kind of component that has the interface. Only the first call for it searches.</summary>
    public static IReadOnlyList<Type> GetOrBuildTypes(Type interfaceType) =>
        s_InterfaceTypeMap.TryGetValue(interfaceType, out Type[]? known) ? known : s_InterfaceTypeMap[interfaceType] =
        [
            .. AppDomain.CurrentDomain.GetAssemblies()
                .Where(assembly => assembly == typeof(Component).Assembly
                    || assembly.GetReferencedAssemblies().Any(name => name.FullName == typeof(Component).Assembly.FullName))
                .SelectMany(assembly => assembly.GetTypes())
                .Where(type => type.IsAssignableTo(interfaceType) && type.IsAssignableTo(typeof(Component))),
        ];

    public static T? GetInterface<T>(this SceneObject source) where T : class => source.GetComponent<T>();

    public static List<T> GetInterfaces<T>(this SceneObject source) where T : class
    {
        // The list belongs to the caller, who may keep or change it.
        var found = new List<T>();
        source.GetComponents(found);
        return found;
    }

    public static List<T> GetInterfacesInChildren<T>(this SceneObject source, bool includeInactive = false) where T : class
    {
        var found = new List<T>();
        source.GetComponentsInChildren(found, includeInactive);
        return found;
    }

    public static T? GetInterfaceInParent<T>(this SceneObject source) where T : class => source.GetComponentInParent<T>();

    public static T? GetInterfaceInParent<T>(this Transform source) where T : class => source.GetComponentInParent<T>();
}
