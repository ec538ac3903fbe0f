namespace Zimbler.Hub;

/// <summary>Keeps the listener between the camera and the ship, so that a room is still heard from some way off.</summary>
public sealed class ShipListenerDynamicPosition : Component
{
    [Authored] private Transform m_CameraTransform = null!;
    [Authored] private Curve m_DistanceCurve = new();

    /// <summary>0 is the ship's middle, 1 the camera's x.</summary>
    [Authored] private float m_XPosition = 0.5f;
    [Authored] private float m_MinZPosition;
    [Authored] private float m_MaxZPosition;

    protected override void OnLateFrame()
    {
        Vector3 camera = m_CameraTransform.Position;
        float farness = m_DistanceCurve.Evaluate(Maths.InverseLerp(m_MinZPosition, m_MaxZPosition, -camera.Z));
        Transform.Position = new Vector3(camera.X * m_XPosition, camera.Y, -Maths.Lerp(m_MinZPosition, m_MaxZPosition, farness));
    }
}
