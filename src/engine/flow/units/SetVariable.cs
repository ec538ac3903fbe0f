/*
 * Stores the value under the name before it follows Exit, so that the steps after it read the new
 * value.
 */
namespace Engine.FlowUnits;

public sealed class SetVariable : StepUnit
{
    public ValueInput<string> Name { get; } = new("Name", "");

    public ValueInput<object?> Value { get; } = new("Value");

    protected internal override void Check() => Graph.RequireVariable(Name);

    protected override void Run(GraphFlow flow)
    {
        Runner.SetVariable(Name.Value, Value.Value);
        flow.Invoke(Exit);
    }
}
