namespace Engine;

/// <summary>The usual step: it does something, and its one main output leads to the next.</summary>
public abstract class StepUnit(string input = "Enter", string output = "Exit") : ControlUnit(input)
{
    public ControlOutput Exit { get; } = new(output);
}
