namespace Engine;

/// <summary>A step that does something and goes on at once.</summary>
public abstract class ActionUnit(string input = "Enter", string output = "Exit") : StepUnit(input, output)
{
    protected abstract void Act();

    protected sealed override void Run(GraphFlow flow)
    {
        Act();
        flow.Invoke(Exit);
    }
}
