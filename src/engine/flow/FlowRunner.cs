namespace Engine;

/// <summary>Runs a graph, from its first frame on: whoever copies its template can attach to it before anything happens.</summary>
public sealed class FlowRunner : Component
{
    [Authored] private FlowGraph? m_Graph;

    private UnitGraph? m_Units;

    private UnitGraph Units => m_Units ??= GraphBuilder.Build(m_Graph, this, Surroundings());

    /// <summary>In the order of writing, with a macro's units at the place of its use.</summary>
    public IEnumerable<T> GetUnits<T>() => Units.Units.OfType<T>();

    public object? GetVariable(string name) => Units.Variables.GetValueOrDefault(name);

    public void SetVariable(string name, object? value) => Units.Variables[name] = value;

    /// <summary>Logs what is wrong with the graph among these objects, without running it.</summary>
    internal void CheckAmong(IEnumerable<Transform> roots) => GraphBuilder.Build(m_Graph, this, roots);

    protected override void OnCreate() => _ = Units;

    protected override void OnStart() => new GraphFlow().Enter(Units.Start.Target);

    private IEnumerable<Transform> Surroundings() => SceneObject.Scene?.Roots.Select(root => root.Transform) ?? [Transform.Root];
}
