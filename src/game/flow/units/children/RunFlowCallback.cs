namespace Zimbler.Flow.Units;

/// <summary>The last step of a graph that somebody waits for.</summary>
public sealed class RunFlowCallback : ControlUnit
{
    public ValueInput<FlowCallback?> FlowCallback { get; } = new("FlowCallback");

    protected override void Run(GraphFlow flow)
    {
        if (FlowCallback.Value is { } callback && callback != null)
        {
            callback.RunFlowCallback();
        }
    }
}
