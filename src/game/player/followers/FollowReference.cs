namespace Zimbler.Player;

/// <summary>Keeps its offset to another object. Of a platform's placeholder, it follows the platform.</summary>
public sealed class FollowReference : Component
{
    public SceneObject? m_Object;
    public ResolvableTransformReference m_ResolvableTransformReference = new();

    private Vector3 m_RootPosition;
    private PlatformReference? m_PlatformReference;
    private bool m_Init;

    /// <summary>Sets it up, once. With nothing to follow it goes off until a later call finds something.</summary>
    [Callable]
    public void ResetFollowObject()
    {
        if (m_Init)
        {
            return;
        }

        m_Object = m_ResolvableTransformReference.Resolve()?.SceneObject ?? m_Object;
        Enabled = m_Init = m_Object != null;
        if (m_Object != null)
        {
            m_RootPosition = Transform.Position - m_Object.Transform.Position;
            m_PlatformReference = m_Object.GetComponent<PlatformReference>();
            m_Object = m_PlatformReference == null ? m_Object : null;
        }
    }

    protected override void OnCreate() => ResetFollowObject();

    protected override void OnLateFrame()
    {
        if (m_Object != null)
        {
            Transform.Position = m_Object.Transform.Position + m_RootPosition;
        }
        else if (m_PlatformReference != null)
        {
            m_Object = m_PlatformReference.ObjectInstance;
        }
    }
}
