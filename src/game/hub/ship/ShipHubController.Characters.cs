/*
 * Finds the crew by ID and passes orders on to the figures: stand there, walk there, play this,
 * speak. Orders that need a room go through BringInto, which checks room and figure and lets the
 * room adopt the figure first; orders that only animate go through ToAnimate. Both log an error
 * and return null on a miss, so the order is dropped and its callback is not called. SettleCrewIn,
 * called from OnStart, gives three of the crew their places in the first room and their click
 * actions.
 */
namespace Zimbler.Hub;

// The crew, by name.
public sealed partial class ShipHubController
{
    /// <summary>
    /// AddEventRoom appends a guest's figure when it makes his room, so such a figure cannot be
    /// found here before that.
    /// </summary>
    [Authored] private List<ShipCharacter> m_ShipCharacters = [];
    [Authored] private RoomOffset[] m_RoomPositions = [];

    /// <summary>Everyone who can be on board.</summary>
    public enum ShipCharacters
    {
        None, Zimbler, AI, ReplicatorBean, Chef, Fashionista, GameshowHost, Engineer, Scientist,
        EventDJ, EventSpaceMarshal, Scientist2, Mystery, EventKingWibbles, SecurityGuard,
    }

    /// <summary>The five places of a room at which somebody can stand.</summary>
    public enum RoomOffsets { Left, CentreLeft, Centre, CentreRight, Right }

    public enum CharacterFacing { Left, Right }

    public IReadOnlyList<ShipCharacter> Characters => m_ShipCharacters;

    /// <summary>
    /// Null when there is no such figure or it is of another class; the calls for him below then do
    /// nothing and log nothing.
    /// </summary>
    public ShipZimbler? ShipZimbler => GetCharacter(ShipCharacters.Zimbler) as ShipZimbler;

    public ShipCharacter? GetCharacter(ShipCharacters id)
    {
        // Asked in every frame, so without a closure.
        foreach (ShipCharacter character in m_ShipCharacters)
        {
            // Null entries are passed over, and the first figure with the ID wins.
            if (character != null && character.ID == id)
            {
                return character;
            }
        }

        return null;
    }

    /// <summary>
    /// The room that the figure is in now comes first. Without one, or without a figure, the first
    /// room whose own character has this ID answers.
    /// </summary>
    public ShipRoomBase? GetShipRoomForCharacter(ShipCharacters id) =>
        GetCharacter(id)?.CurrentRoom ?? Rooms.FirstOrDefault(room => room.Character != null && room.Character.ID == id);

    /// <summary>Figures stand below a parent that is turned about, so the world's x of a place is minus this.</summary>
    public float GetRoomOffset(float roomX, RoomOffsets offset) =>
        Array.Find(m_RoomPositions, place => place.m_Offset == offset) is { } found ? found.m_XPosition - roomX : 0f;

    /// <summary>
    /// The arguments are only evaluated once BringInto has returned a figure, and it returns none
    /// for a null room, so room! holds here.
    /// </summary>
    public void PlaceCharacter(ShipCharacters id, ShipRoomBase? room, RoomOffsets offset, CharacterFacing facing, bool playEnter, Action? callback) =>
        BringInto(room, id, "place")?.PlaceCharacter(room!.Transform.Position.X, room.Transform.Position.Y, offset, facing, playEnter, callback);

    public void MoveCharacter(ShipCharacters id, ShipRoomBase? room, RoomOffsets offset, CharacterFacing facing, Action? callback) =>
        BringInto(room, id, "move")?.MoveCharacter(room!.Transform.Position.X, room.Transform.Position.Y, offset, facing, callback);

    public void SetCharacterIdleState(ShipCharacters id, ShipCharacter.IdleStates state) => ToAnimate(id)?.SetCharacterIdleState(state);

    public void SetCharacterState(ShipCharacters id, ShipCharacter.States state, Action? callback) => ToAnimate(id)?.SetCharacterState(state, callback);

    public void CharacterUniqueAnimation(ShipCharacters id, string trigger, Action? callback) => ToAnimate(id)?.TriggerUniqueAnimation(trigger, callback);

    public void ToggleCharacter(ShipCharacters id, bool active) => GetCharacter(id)?.SceneObject.SetActive(active);

    public void SetZimblerToCurrentOutfit() => ShipZimbler?.SetToCurrentOutfit();

    public void SetZimblerToOutfit(string outfit, bool upgrade) => ShipZimbler?.SetToOutfit(outfit, upgrade);

    public void PlaceZimblerOnCostumePlinth(Transform plinth, Vector3 offset) => ShipZimbler?.PlaceOnPlinth(plinth, offset);

    public void PlaceZimblerInFrontOfTeleporter(float roomX, float roomY, float x, int teleporter) =>
        ShipZimbler?.PlaceInFrontOfTeleporter(roomX, roomY, x, teleporter);

    public void PlayZimblerUpgradeEffect() => ShipZimbler?.FireOutfitUpgradePFX();

    /// <summary>What a click on those does who have no room of their own.</summary>
    public void CharacterShipClickAction(ShipCharacters id)
    {
        // A quest goes first: only if none was launched does the figure get its close-up and its
        // catchphrase.
        if (!QuestManager.Instance.TryLaunchQuestForCharacter(id) && GetCharacter(id) is { } character)
        {
            ZoomToSpeaker(character, character.SayCatchphrase);
        }
    }

    /// <summary>Goes close, and then lets him speak from the side that he has his back to.</summary>
    public void ZoomToSpeaker(ShipCharacter character, Action<NarrativePopup.Position> speak) => character.ZoomToCharacter(
        GetZoomLevel(ZoomLevels.CinematicZoomDistance),
        true,
        () => speak(character.CurrentFacing == CharacterFacing.Left ? NarrativePopup.Position.Right : NarrativePopup.Position.Left));

    private void SettleCrewIn(ShipRoomBase home)
    {
        Settle(ShipCharacters.Zimbler, RoomOffsets.Centre, CharacterFacing.Left);
        Settle(ShipCharacters.AI, RoomOffsets.Left, CharacterFacing.Right);
        Settle(ShipCharacters.Mystery, RoomOffsets.CentreLeft, CharacterFacing.Right);
        GetCharacter(ShipCharacters.AI)?.ShowInCinemaRoom = true;

        void Settle(ShipCharacters id, RoomOffsets offset, CharacterFacing facing)
        {
            // Each call of Settle has its own id, so the click action set below stays with the
            // figure it was made for. A figure that is no RoomCharacter is placed but gets no
            // action.
            PlaceCharacter(id, home, offset, facing, playEnter: false, null);
            (GetCharacter(id) as RoomCharacter)?.ShipClickAction = () => CharacterShipClickAction(id);
        }
    }

    private ShipCharacter? BringInto(ShipRoomBase? room, ShipCharacters id, string verb)
    {
        if (room == null || GetCharacter(id) is not { } character)
        {
            // With both missing, the message names the room alone.
            s_Log.WriteError($"[ShipHubController] Unable to {verb} character as {(room == null ? "Room ID" : "Ship Character")} is null.");
            return null;
        }

        room.Adopt(character);
        return character;
    }

    /// <summary>
    /// Logs a miss, where GetCharacter is silent. ToggleCharacter asks GetCharacter directly, so
    /// there a missing figure is no error.
    /// </summary>
    private ShipCharacter? ToAnimate(ShipCharacters id)
    {
        ShipCharacter? character = GetCharacter(id);
        if (character == null)
        {
            s_Log.WriteError("[ShipHubController] Unable to set character state as Ship Character is null.");
        }

        return character;
    }

    public sealed class RoomOffset
    {
        public RoomOffsets m_Offset;
        /// <summary>
        /// Counts against the world's x. With a room at x 4 and 1 here, GetRoomOffset gives 1 - 4 =
        /// -3, which is the world's x 3. A place without an entry gives 0, wherever the room is.
        /// </summary>
        public float m_XPosition;
    }
}
