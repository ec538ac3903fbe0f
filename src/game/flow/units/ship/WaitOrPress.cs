namespace Zimbler.Flow.Units;

/// <summary>Waits for some seconds, or until the player presses anywhere: for a show that he has seen before.</summary>
public sealed class WaitOrPress : StepUnit
{
    public ValueInput<float> Seconds { get; } = new("Seconds");

    protected override void Run(GraphFlow flow) => Runner.StartRoutine(Waiting());

    private IEnumerator<Wait> Waiting()
    {
        for (float left = Seconds.Value; left > 0f && !InputManager.TouchBegan; left -= Time.DeltaTime)
        {
            yield return Wait.NextFrame;
        }

        new GraphFlow().Invoke(Exit);
    }
}
