namespace Zimbler.Presentation;

/// <summary>Keeps its object in the air that the game camera is about to fly through.</summary>
public sealed class AheadOfCamera : Component
{
    /// <summary>From the camera, along the world's axes.</summary>
    [Authored] private Vector3 m_Offset;

    protected override void OnEnable() => Camera.BeforeAnyDraws += Follow;

    protected override void OnDisable() => Camera.BeforeAnyDraws -= Follow;

    private void Follow(Camera camera)
    {
        if (camera.GetComponent<QzFog>() != null)
        {
            Transform.Position = camera.Transform.Position + m_Offset;
        }
    }
}
