using System.Reflection;

namespace Engine;

/// <summary>A step or a value of a graph. Its ports are its public properties, those of base classes first.</summary>
public abstract class Unit
{
    private static readonly Dictionary<Type, PropertyInfo[]> s_Ports = [];

    /// <summary>The file and the step, for messages.</summary>
    public string Place { get; internal set; } = "";

    public FlowRunner Runner => Graph.Runner!;

    public IEnumerable<Port> Ports => PortsOf(GetType()).Select(property => (Port)property.GetValue(this)!);

    internal UnitGraph Graph { get; set; } = null!;

    /// <summary>Called once its graph is wired. Throws a <see cref="ContentException"/> about what its author has got wrong.</summary>
    protected internal virtual void Check()
    {
    }

    /// <summary>The callback with which a unit that waits goes on, in a new flow.</summary>
    protected static Action Later(ControlOutput output) => () => new GraphFlow().Invoke(output);

    private static PropertyInfo[] PortsOf(Type type) => s_Ports.TryGetValue(type, out PropertyInfo[]? ports) ? ports : s_Ports[type] =
    [
        .. type.SelfAndBases().Reverse().SelectMany(owner => owner
            .GetProperties(BindingFlags.Public | BindingFlags.Instance | BindingFlags.DeclaredOnly)
            .Where(property => property.PropertyType.IsAssignableTo(typeof(Port)))
            .OrderBy(property => property.MetadataToken)),
    ];
}
