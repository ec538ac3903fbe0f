/*
 * Starts infinite lives for the given time through the lives manager, with no callback for their
 * end.
 */
namespace Zimbler.Flow.Units;

public sealed class StartInfiniteLives : ActionUnit
{
    /// <summary>In minutes.</summary>
    public ValueInput<float> Duration { get; } = new("Duration");

    protected override void Act() => LivesManager.Instance.StartInfiniteLives(Duration.Value);
}
