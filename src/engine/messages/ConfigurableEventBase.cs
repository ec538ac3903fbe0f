namespace Engine;

/// <summary>
/// An event whose first listeners stand in content:
/// <c>[{"target": "#Door", "method": "Open", "argument": 2}]</c>. Listeners from code are called after them.
/// </summary>
public abstract class ConfigurableEventBase
{
    internal ConfiguredCall[] Calls { get; set; } = [];

    /// <summary>The type of the value that is raised; none for an event without one.</summary>
    internal virtual Type? ValueType => null;

    private protected void MakeConfiguredCalls(object? raised)
    {
        foreach (ConfiguredCall call in Calls)
        {
            call.Method.Call(call.Target, call.Argument ?? raised);
        }
    }
}
