namespace Zimbler.Hub;

/// <summary>Follows its parent across the ground plane, and never tilts or rises with it.</summary>
public sealed class SkyCylinderPosition : Component
{
    protected override void OnLateFrame() => Transform.SetPositionAndRotation(Transform.Parent!.Position with { Y = 0f }, Quaternion.Identity);
}
