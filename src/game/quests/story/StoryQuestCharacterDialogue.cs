/*
 * Plays one spoken line of a scene: the camera goes to the speaker, then a popup shows the text
 * and takes over the chain's callback. ZoomToCharacter either speaks at once or hands the speech
 * to the camera move, so the popup never opens before the move is done.
 */
namespace Zimbler.Quests;

/// <summary>Someone of the crew says a line.</summary>
public sealed class StoryQuestCharacterDialogue : InspectableStoryQuestAction
{
    private const float Distance = 25f;

    private InspectorLocalisation m_CollectionText;
    private ShipHubController.ShipCharacters m_Character;
    private string? m_OverrideText;

    public StoryQuestCharacterDialogue()
    {
    }

    public StoryQuestCharacterDialogue(ShipHubController.ShipCharacters character, string text) =>
        (m_Character, m_OverrideText) = (character, text);

    /// <summary>
    /// A text given in code wins over the localised one.
    /// </summary>
    public string CollectionText => m_OverrideText ?? m_CollectionText.LocalisedText;

    public ShipHubController.ShipCharacters Character => m_Character;

    public override eType Type => eType.CharacterDialogue;

    internal string? TextKey => m_CollectionText.Key;

    /// <summary>Calls back when his bubble has closed.</summary>
    public override void DoAction(Action? callback, object[] parameters) => ZoomToCharacter(() => ShowNarrativePopup(callback, parameters));

    /// <summary>
    /// The view must be within 8 of the room sideways and in the band from its origin to 8 above:
    /// for a room at height 10, between 10 and 18.
    /// </summary>
    private static bool LooksAt(ShipRoomBase room, Vector3 eye) =>
        room == Hub.SelectedRoom && MathF.Abs(eye.X - room.Transform.Position.X) < 8f && MathF.Abs(eye.Y - (room.Transform.Position.Y + 4f)) < 4f;

    private void ZoomToCharacter(Action speak)
    {
        ShipRoomBase? room = Hub.GetShipRoomForCharacter(m_Character);
        Vector3 eye = Hub.ShipCamera.Transform.Position;

        // A room that is still shut is not there to be looked at, nor is somebody who hides.
        if (room != null && (!room.Unlocked || LooksAt(room, eye) || Hub.GetCharacter(m_Character) is { SceneObject.ActiveSelf: false }))
        {
            speak();
            return;
        }

        Vector3 place = Hub.GetCharacter(m_Character)?.Transform.Position ?? eye;
        // With neither room nor character, X stays and the camera only rises by 1, so that the
        // line is still spoken.
        Hub.MoveCameraThen(new Vector3(room?.Transform.Position.X ?? place.X, place.Y + 1f, -Distance), PanTime, speak);
        if (room != null)
        {
            Hub.SelectRoom(room);
        }
    }

    /// <summary>
    /// Values go in by position: 3 and 5 turn "{0}/{1}" into "3/5".
    /// </summary>
    private void ShowNarrativePopup(Action? callback, object[] parameters)
    {
        // Not string.Format: the text may come from the backend, with braces of its own.
        string text = parameters.Index().Aggregate(CollectionText, (line, value) => line.Replace($"{{{value.Index}}}", $"{value.Item}"));
        ShipCharacter? speaker = Hub.GetCharacter(m_Character);
        // Without a speaker the comparison with null is false, which gives the left side.
        bool standsRight = speaker?.CurrentOffset > ShipHubController.RoomOffsets.Centre;
        UIManager.Instance.Push<NarrativePopup>()?.InitialSetup(
            text, speaker, eVoiceEmotion.Relaxed, standsRight ? NarrativePopup.Position.Right : NarrativePopup.Position.Left, callback);
    }
}
