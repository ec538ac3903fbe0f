namespace Engine;

/// <summary>A step that asks a question and goes on at "True" or at "False".</summary>
public abstract class BranchUnit(string input = "Enter") : ControlUnit(input)
{
    public ControlOutput True { get; } = new("True", ControlOutput.Role.Alternative);

    public ControlOutput False { get; } = new("False", ControlOutput.Role.Alternative);

    protected abstract bool Answer { get; }

    protected override void Run(GraphFlow flow) => flow.Invoke(Answer ? True : False);
}
