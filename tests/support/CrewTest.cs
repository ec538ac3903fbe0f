using static Zimbler.Hub.ShipHubController;

namespace Tests;

/// <summary>Aboard, with everybody at hand.</summary>
public abstract class CrewTest : ShipTest
{
    protected static readonly ShipCharacters[] Everybody = Enum.GetValues<ShipCharacters>()[1..];

    protected static ShipZimbler Pilot => Hub.ShipZimbler!;

    protected static string ClipOf(ShipCharacter figure, int layer = 0) => figure.GetComponentInChildren<Animator>()!.GetState(layer).Name;

    /// <summary>Stands anybody in a room, a guest too.</summary>
    protected static ShipCharacter Bring(ShipCharacters id, ShipRoomBase room, RoomOffsets offset, CharacterFacing facing = CharacterFacing.Left)
    {
        ShipCharacter figure = Hub.GetCharacter(id) ?? Content.Load<SceneObject>($"ship/crew/{id}")!.Copy(room.Transform).GetComponent<ShipCharacter>()!;
        room.Adopt(figure);
        figure.ActivateObject();
        figure.PlaceCharacter(room.Transform.Position.X, room.Transform.Position.Y, offset, facing, false, null);
        return figure;
    }
}
