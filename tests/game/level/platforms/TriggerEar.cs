namespace Tests;

/// <summary>Notes the name of every trigger that reaches its object.</summary>
public sealed class TriggerEar : Component
{
    public List<string> Heard { get; } = [];

    [Callable]
    private void DoTrigger(string name) => Heard.Add(name);
}
