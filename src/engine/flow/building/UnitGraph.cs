namespace Engine;

/// <summary>The units and variables that were built from a graph for one runner; for none, if the graph is only checked.</summary>
internal sealed class UnitGraph(FlowRunner? runner, bool knowsVariables)
{
    public FlowRunner? Runner => runner;

    public Junction Start { get; } = new();

    public List<Unit> Units { get; } = [];

    public Dictionary<string, object?> Variables { get; } = [];

    /// <summary>A macro that is checked by itself cannot know the variables of those who will use it.</summary>
    public void RequireVariable(ValueInput<string> name) => ContentException.Unless(
        !knowsVariables || name.Source != null || Variables.ContainsKey(name.Value), $"there is no variable \"{name.Value}\"");
}
