namespace Zimbler.Player;

/// <summary>
/// Stands on the horizon of every view, and is seen to come nearer on the hero's way to the finish. In truth it grows, and
/// stays beyond the scenery, so that nothing passes through it.
/// </summary>
public sealed class Landmark : Component
{
    /// <summary>It keeps so far inside the edge of the view. A tall window would not show it otherwise.</summary>
    private const float Margin = 20f;

    /// <summary>How many times nearer it looks at the finish than at the start.</summary>
    public float m_Nears = 1.4f;

    /// <summary>How far it sinks on the way, for a hero who climbs.</summary>
    public float m_Sinks;

    private Vector3 m_FromCamera;
    private Vector3 m_Size;

    protected override void OnCreate() => (m_FromCamera, m_Size) = (Transform.LocalPosition, Transform.LocalScale);

    protected override void OnLateFrame()
    {
        if (CameraController.Instance != null && GeneratedTrackManager.Instance is { LastRowDistance: > 0f } track)
        {
            Vector3 camera = CameraController.Instance.MainCameraTransform.Position;
            float mostAside = CameraController.Instance.MainCamera.HalfSizeAt(m_FromCamera.Z).X - Margin;
            float progress = Maths.Clamp01(camera.Z / track.LastRowDistance);
            float growth = Maths.Lerp(1f, m_Nears, progress);
            Transform.Position = new Vector3(Maths.Clamp(m_FromCamera.X * growth, -mostAside, mostAside), camera.Y + m_FromCamera.Y * growth - m_Sinks * progress, camera.Z + m_FromCamera.Z);
            Transform.LocalScale = m_Size * growth;
        }
    }
}
