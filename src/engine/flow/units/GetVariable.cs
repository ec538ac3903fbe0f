/*
 * Asks the runner anew at each read; Check can refuse only a name that is constant.
 */
namespace Engine.FlowUnits;

public sealed class GetVariable : ValueUnit<object?>
{
    public ValueInput<string> Name { get; } = new("Name", "");

    protected internal override void Check() => Graph.RequireVariable(Name);

    protected override object? Read() => Runner.GetVariable(Name.Value);
}
