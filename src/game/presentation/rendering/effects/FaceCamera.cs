namespace Zimbler.Presentation;

/// <summary>Turns its object's front to the main camera, and can draw it towards the camera to keep it clear of its parent.</summary>
public sealed class FaceCamera : Component
{
    [Authored] private bool m_PushBack;
    [Authored] private float m_PushDistance;

    private Camera? m_Camera;

    public bool PushBack { get => m_PushBack; set => m_PushBack = value; }

    public float PushDistance { get => m_PushDistance; set => m_PushDistance = value; }

    protected override void OnEnable() => m_Camera = Camera.Main;

    protected override void OnFrame()
    {
        // The camera may have come alive after this object.
        m_Camera = m_Camera != null ? m_Camera : Camera.Main;
        if (m_Camera == null)
        {
            return;
        }

        Vector3 eye = m_Camera.Transform.Position;
        if (m_PushBack && Transform.Parent != null)
        {
            Transform.Position = Maths.MoveTowards(Transform.Parent.Position, eye, m_PushDistance);
        }

        Transform.LookAt(eye);
    }
}
