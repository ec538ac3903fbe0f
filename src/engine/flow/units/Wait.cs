namespace Engine.FlowUnits;

/// <summary>Waits for some seconds of the game's time.</summary>
public sealed class Wait : StepUnit
{
    public ValueInput<float> Seconds { get; } = new("Seconds");

    protected override void Run(GraphFlow flow) => Runner.StartRoutine(Waiting());

    private IEnumerator<Engine.Wait> Waiting()
    {
        yield return Engine.Wait.Seconds(Seconds.Value);
        new GraphFlow().Invoke(Exit);
    }
}
