/*
 * Passes control straight on to Exit. The inputs are declared with their names and defaults, but
 * Run reads none of them, so their values change nothing.
 */
namespace Zimbler.Flow.Units;

/// <summary>Accepted so that a graph may name it. The strip makes its icons by itself.</summary>
public sealed class ShowTaskShortcut : StepUnit
{
    public ValueInput<int> Priority { get; } = new("Priority", 2);

    public ValueInput<SceneObject?> Icon { get; } = new("Icon");

    public ValueInput<RoomID?> Room { get; } = new("Room");

    public ValueInput<bool> FocusOnRoom { get; } = new("FocusOnRoom", true);

    public ValueInput<string?> NarrativeText { get; } = new("NarrativeText");

    public ValueInput<ShipCharacter?> NarrativeCharacter { get; } = new("NarrativeCharacter");

    public ValueInput<eVoiceEmotion> NarrativeEmotion { get; } = new("NarrativeEmotion");

    public ValueInput<NarrativePopup.Position> NarrativePosition { get; } = new("NarrativePosition");

    /// <summary>
    /// Exit is invoked on the flow that came in, within the same call and without a wait.
    /// </summary>
    protected override void Run(GraphFlow flow) => flow.Invoke(Exit);
}
