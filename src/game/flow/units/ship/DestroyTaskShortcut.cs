namespace Zimbler.Flow.Units;

/// <summary>Does as little as <see cref="ShowTaskShortcut"/>.</summary>
public sealed class DestroyTaskShortcut : StepUnit
{
    protected override void Run(GraphFlow flow) => flow.Invoke(Exit);
}
