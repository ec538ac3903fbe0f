namespace Zimbler.Level;

/// <summary>A volume that brings the camera into the hero's lane.</summary>
public sealed class TriggerCenterCamera : Component
{
    [Callable]
    private void OnTriggerEntered() => PlayerController.Instance.CenterCameraLane();
}
