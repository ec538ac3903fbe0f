using System.Reflection;

namespace Engine;

/// <summary>The classes that content may name: those of the engine and of the assemblies that were registered.</summary>
public static class ContentTypes
{
    private static readonly HashSet<Assembly> s_Assemblies = [];
    private static readonly Dictionary<string, List<Type>> s_ByName = [];
    private static readonly Dictionary<string, Type> s_ByExtension = new() { [".asset"] = typeof(Asset) };
    private static readonly Dictionary<string, SceneFormat> s_SceneFormats = [];

    static ContentTypes() => Register(typeof(ContentTypes).Assembly);

    /// <summary>The asset class behind each file extension.</summary>
    internal static IReadOnlyDictionary<string, Type> Extensions => s_ByExtension;

    internal static IReadOnlyDictionary<string, SceneFormat> SceneFormats => s_SceneFormats;

    public static void Register(Assembly assembly)
    {
        if (!s_Assemblies.Add(assembly))
        {
            return;
        }

        foreach (Type type in assembly.GetTypes().Where(type => type.IsClass && !type.ContainsGenericParameters && type.Name[0] != '<'))
        {
            s_ByName.TryAdd(type.Name, []);
            s_ByName[type.Name].Add(type);
            if (type.IsSubclassOf(typeof(Asset)) && type.GetCustomAttribute<ContentFileAttribute>() is { } file)
            {
                s_ByExtension.Add(file.Extension, type);
            }
            else if (type.IsSubclassOf(typeof(SceneFormat)) && type.GetCustomAttribute<ContentFileAttribute>() is { } format)
            {
                s_SceneFormats.Add(format.Extension, (SceneFormat)Activator.CreateInstance(type)!);
            }
        }
    }

    /// <summary>A class by its name without namespace, or with it where two share a name.</summary>
    public static Type? Find(string name, Type? baseType = null)
    {
        string shortName = name[(name.LastIndexOf('.') + 1)..];
        return s_ByName.GetValueOrDefault(shortName)?.Find(
            type => (name == shortName || name == type.FullName) && type.IsAssignableTo(baseType ?? typeof(object)));
    }

    public static IEnumerable<Type> DerivedFrom(Type baseType) => s_ByName.Values.SelectMany(types => types).Where(baseType.IsAssignableFrom);

    /// <summary>Whether a file of a stored class can hold what is wanted, so that it is worth reading.</summary>
    internal static bool MayBe(Type stored, Type wanted) => stored.IsAssignableTo(wanted) || wanted.IsAssignableTo(stored) || wanted.IsInterface;

    internal static bool IsJson(string extension) => extension is Content.SceneExtension or Content.TemplateExtension or ".json" || s_ByExtension.ContainsKey(extension);

    internal static bool IsOurs(Type type) => s_Assemblies.Contains(type.Assembly);

    internal static IEnumerable<Type> SelfAndBases(this Type type)
    {
        for (Type? at = type; at != null; at = at.BaseType)
        {
            yield return at;
        }
    }
}
