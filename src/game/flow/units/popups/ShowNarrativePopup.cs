/*
 * Opens the narrative popup with a message and its speaker, and waits until the popup calls
 * ContinueFlow.
 */
using static Zimbler.Flow.Units.Stage;

namespace Zimbler.Flow.Units;

public sealed class ShowNarrativePopup : ShowUIPanel
{
    public ValueInput<string> Message { get; } = new("Message", "");

    /// <summary>
    /// The default is None here, where ShowNarrativePlanetViewPopup starts with AI, so a speaker
    /// has to be chosen in the graph.
    /// </summary>
    public ValueInput<ShipHubController.ShipCharacters> ShipCharacter { get; } = new("ShipCharacter", ShipHubController.ShipCharacters.None);

    public ValueInput<eVoiceEmotion> Emotion { get; } = new("Emotion");

    public ValueInput<NarrativePopup.Position> Position { get; } = new("Position");

    protected override void Await(GraphFlow flow) =>
        Panels.Push<NarrativePopup>()?.InitialSetup(Message.Value, Ship.GetCharacter(ShipCharacter.Value), Emotion.Value, Position.Value, ContinueFlow);
}
