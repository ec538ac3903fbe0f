namespace Zimbler.Flow.Units;

/// <summary>A step that shows a popup, and goes on when the popup calls <see cref="ContinueFlow"/>.</summary>
public abstract class ShowUIPanel : StepUnit
{
    protected Action ContinueFlow => Later(Exit);

    protected abstract void Await(GraphFlow flow);

    protected sealed override void Run(GraphFlow flow) => Await(flow);
}
