namespace Zimbler.Player;

/// <summary>Keeps its object on a stiff leash, on the side where it is, and facing a target that has the same parent.</summary>
public sealed class FollowSceneObject : Component
{
    public Transform? followSceneObject;
    public float distance;
    public float height = 1;

    private Vector3 Anchor => followSceneObject!.LocalPosition + Vector3.UnitY * height;

    [Callable]
    public void SetInitialPositionAndOrientation()
    {
        if (followSceneObject != null)
        {
            Transform.LocalRotation = followSceneObject.LocalRotation;
            Transform.LocalPosition = Anchor + followSceneObject.Forward * distance;
        }
    }

    protected override void OnFrame()
    {
        if (followSceneObject != null)
        {
            Vector3 leash = (Transform.LocalPosition - Anchor).Normalised();
            Transform.LocalPosition = Anchor + leash * distance;
            Transform.LocalRotation = Rotations.Look(-leash);
        }
    }
}
