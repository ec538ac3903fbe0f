/*
 * Writes the step to the log in colour, then sends it as a parameter of the FTUX event.
 */
namespace Zimbler.Flow.Units;

/// <summary>Reports a step of the story to the analytics.</summary>
public sealed class ShipProgressionEvent : ActionUnit
{
    public ValueInput<string> Step { get; } = new("Step", "");

    protected override void Act()
    {
        Logger.Info($"<b><color=#14be14>{Step.Value}</color></b>");
        // An empty step is turned into null so that Needs reports it and no event is sent; the log
        // line above is written even then.
        if (this.Needs(string.IsNullOrEmpty(Step.Value) ? null : Step.Value, "Step Parameter is null or empty so unable to log event.") is { } step)
        {
            KestraneMetrics.LogEventWithParameters(KestraneMetrics.FTUXEventName, new() { ["Step_"] = step });
        }
    }
}
