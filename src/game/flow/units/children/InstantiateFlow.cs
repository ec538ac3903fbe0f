namespace Zimbler.Flow.Units;

/// <summary>Starts the graph of a template, and goes on when that reports its end.</summary>
public sealed class InstantiateFlow : StepUnit
{
    public ValueInput<SceneObject?> FlowTemplate { get; } = new("FlowTemplate");

    public ValueInput<Transform?> Parent { get; } = new("Parent");

    // Only a graph that goes on behind this step needs the report.
    protected override void Check() => ContentException.Unless(
        !Exit.IsConnected || FlowTemplate.Source != null || FlowTemplate.Value is not { } template || template.GetComponent<FlowCallback>() != null,
        "the template has no FlowCallback, so this step would never end");

    protected override void Run(GraphFlow flow)
    {
        if (FlowTemplate.Value is not { } template || template.GetComponent<FlowRunner>() == null)
        {
            flow.Invoke(Exit);
            return;
        }

        SceneObject child = template.Copy(Parent.Value);
        (child.Transform.LocalPosition, child.Transform.LocalRotation, child.Transform.LocalScale) = (Vector3.Zero, Quaternion.Identity, Vector3.One);
        child.GetComponent<FlowCallback>()?.Callback = Later(Exit);
    }
}
