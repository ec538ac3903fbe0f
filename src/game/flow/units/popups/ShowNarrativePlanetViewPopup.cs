/*
 * Opens the planet view popup with a message, a speaker, an emotion and a position, and goes on
 * when the popup calls ContinueFlow.
 */
using static Zimbler.Flow.Units.Stage;

namespace Zimbler.Flow.Units;

public sealed class ShowNarrativePlanetViewPopup : ShowUIPanel
{
    public ValueInput<string> Message { get; } = new("Message", "");

    public ValueInput<ShipHubController.ShipCharacters> ShipCharacter { get; } = new("ShipCharacter", ShipHubController.ShipCharacters.AI);

    public ValueInput<eVoiceEmotion> Emotion { get; } = new("Emotion");

    public ValueInput<NarrativePlanetViewPopup.Position> Position { get; } = new("Position");

    /// <summary>
    /// The chosen enum value is first turned into the ship's character. If no popup is pushed, that
    /// lookup is skipped too and ContinueFlow is not handed to anyone.
    /// </summary>
    protected override void Await(GraphFlow flow) =>
        Panels.Push<NarrativePlanetViewPopup>()?.InitialSetup(Message.Value, Ship.GetCharacter(ShipCharacter.Value), Emotion.Value, Position.Value, ContinueFlow);
}
