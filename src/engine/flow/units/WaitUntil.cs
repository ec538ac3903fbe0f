/*
 * Goes on in the same flow if the condition already holds, and otherwise polls it in a routine of
 * the runner.
 */
namespace Engine.FlowUnits;

/// <summary>Reads its condition at once, and then in every frame.</summary>
public sealed class WaitUntil : StepUnit
{
    public ValueInput<bool> Condition { get; } = new("Condition");

    protected override void Run(GraphFlow flow)
    {
        if (Condition.Value)
        {
            flow.Invoke(Exit);
        }
        else
        {
            Runner.StartRoutine(Waiting());
        }
    }

    private IEnumerator<Engine.Wait> Waiting()
    {
        // Run has just read the condition as false, so a frame passes first.
        do
        {
            yield return Engine.Wait.NextFrame;
        }
        while (!Condition.Value);

        new GraphFlow().Invoke(Exit);
    }
}
