namespace Engine;

/// <summary>A unit that a flow enters. Unless it invokes an output, now or later, that path ends with it.</summary>
public abstract class ControlUnit(string input = "Enter") : Unit
{
    public ControlInput Input { get; } = new(input);

    /// <summary>Whether control may begin at its outputs although no step leads to it.</summary>
    public virtual bool IsControlRoot => false;

    internal void Enter(GraphFlow flow) => Run(flow);

    protected abstract void Run(GraphFlow flow);
}
