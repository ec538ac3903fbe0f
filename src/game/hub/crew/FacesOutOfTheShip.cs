namespace Zimbler.Hub;

/// <summary>Keeps a canvas square to the ship's camera, however its owner turns.</summary>
public sealed class FacesOutOfTheShip : Component
{
    protected override void OnLateFrame() => Transform.Rotation = Quaternion.Identity;
}
