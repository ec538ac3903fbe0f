namespace Zimbler.Presentation;

/// <summary>Keeps its object in the air that the main camera is about to fly through.</summary>
public sealed class AheadOfCamera : Component
{
    /// <summary>From the camera, along the world's axes.</summary>
    [Authored] private Vector3 m_Offset;

    protected override void OnLateFrame()
    {
        if (Camera.Main is { } camera)
        {
            Transform.Position = camera.Transform.Position + m_Offset;
        }
    }
}
