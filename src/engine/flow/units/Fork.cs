namespace Engine.FlowUnits;

/// <summary>Starts its steps, and goes on as soon as they wait or end.</summary>
public sealed class Fork : StepUnit
{
    public ControlOutput Steps { get; } = new("Steps", ControlOutput.Role.Beside);

    protected override void Run(GraphFlow flow)
    {
        new GraphFlow().Invoke(Steps);
        flow.Invoke(Exit);
    }
}
