namespace Zimbler.Presentation;

/// <summary>Holds a spare camera for depth pictures. Nothing has it draw.</summary>
public sealed class DepthController : SceneSingleton<DepthController>
{
    protected override void OnStart()
    {
        var holder = new SceneObject("Depth Camera");
        holder.Transform.SetParent(Transform, keepWorldPose: false);
        holder.AddComponent<Camera>().Enabled = false;
    }
}
