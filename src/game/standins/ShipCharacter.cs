/*
 * Puts the crew and the hero into their rooms and lets requests for moves and animations finish at
 * once. Methods that take a callback run it before they return or hand it to the hub's camera
 * move, so a sequence chained on callbacks keeps going. RoomCharacter adds an action to the click,
 * and ShipZimbler dresses its CharacterHandler when it starts.
 */
namespace Zimbler.Hub;

/// <summary>Stands in for somebody of the crew: he stands where he is put, and talks without a voice.</summary>
public class ShipCharacter : InRoomObject
{
    [Authored] private ShipHubController.ShipCharacters m_CharacterID;

    public enum States { Idle }

    public enum IdleStates { Default }

    public ShipHubController.ShipCharacters ID => m_CharacterID;

    public string CharacterName => Name;

    public bool IsTalking { get; private set; }

    public bool ShowInCinemaRoom { get; set; }

    public ShipRoomBase? CurrentRoom { get; private set; }

    public ShipHubController.CharacterFacing CurrentFacing { get; private set; }

    public void SetCurrentRoom(ShipRoomBase room) => CurrentRoom = room;

    /// <summary>
    /// The position is set before the callback runs, so the callback finds the character in place.
    /// Only roomX and its offset from the hub count towards it; roomY and playEnter change nothing.
    /// CurrentRoom stays as it was until SetCurrentRoom is called.
    /// </summary>
    public void PlaceCharacter(float roomX, float roomY, ShipHubController.RoomOffsets offset, ShipHubController.CharacterFacing facing, bool playEnter, Action? callback)
    {
        CurrentFacing = facing;
        Transform.LocalPosition = new Vector3(ShipHubController.Instance.GetRoomOffset(roomX, offset) + roomX, 0f, 0.5f);
        callback?.Invoke();
    }

    public void MoveCharacter(float roomX, float roomY, ShipHubController.RoomOffsets offset, ShipHubController.CharacterFacing facing, Action? callback) =>
        PlaceCharacter(roomX, roomY, offset, facing, false, callback);

    /// <summary>
    /// The height is taken from the character, but the depth is not: at X 3 and Y 0, a distance of
    /// 10 sends the camera to (3, 2.5, -10).
    /// </summary>
    public void ZoomToCharacter(float distance, bool useZoomTransition, Action? callback) =>
        ShipHubController.Instance.MoveCameraTo(new Vector3(Transform.Position.X, Transform.Position.Y + 2.5f, -distance), 1f, useZoomTransition, callback);

    public void SetCharacterState(States state, Action? callback) => callback?.Invoke();

    public void TriggerUniqueAnimation(string trigger, Action? callback) => callback?.Invoke();

    public void SetCharacterIdleState(IdleStates state) { }

    public void SayCatchphrase(NarrativePopup.Position position) => ShipHubController.Instance.PopToHoveredRoom();

    public void SayNoBeansCatchphrase(NarrativePopup.Position position) => SayCatchphrase(position);

    public void RefreshQuestState() { }

    public void HideNotification() { }

    /// <summary>
    /// The flag is raised at once, and StopTalking is scheduled by its name to lower it after the
    /// given seconds.
    /// </summary>
    public void StartTalking(float seconds, eVoiceEmotion emotion)
    {
        IsTalking = true;
        Invoke(nameof(StopTalking), seconds);
    }

    [Callable]
    public void StopTalking() => IsTalking = false;
}

public class RoomCharacter : ShipCharacter
{
    public Action? ShipClickAction { private get; set; }

    public override void ShipClick()
    {
        base.ShipClick();
        ShipClickAction?.Invoke();
    }
}

public sealed class ShipZimbler : RoomCharacter
{
    public void SetToCurrentOutfit() => SetToOutfit(CharacterManager.Instance.CurrentCharacter.CurrentCostume, false);

    /// <summary>
    /// The layer is forced in the callback, after the change of outfit, so that the new parts share
    /// this object's layer. Without a CharacterHandler among the children nothing happens.
    /// </summary>
    public void SetToOutfit(string outfit, bool upgrade) =>
        GetComponentInChildren<CharacterHandler>()?.ChangeItem(outfit, (_, _) => Generic.ForceLayer(SceneObject, SceneObject.Layer));

    public void PlaceOnPlinth(Transform plinth, Vector3 offset) { }

    public void PlaceInFrontOfTeleporter(float roomX, float roomY, float x, int teleporter) { }

    public void FireOutfitUpgradePFX() { }

    protected override void OnStart() => SetToCurrentOutfit();
}
