namespace Engine;

/// <summary>A step that starts something, and goes on when that calls back. Nothing times out.</summary>
public abstract class WaitingUnit(string input = "Enter", string output = "Exit") : StepUnit(input, output)
{
    protected abstract void Begin(Action goOn);

    protected sealed override void Run(GraphFlow flow) => Begin(Later(Exit));
}
