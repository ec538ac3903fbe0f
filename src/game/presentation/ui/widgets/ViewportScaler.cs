namespace Zimbler.Presentation;

/// <summary>Lets its camera draw into the lower left part of its target. Between two pictures the viewport is as it was.</summary>
public sealed class ViewportScaler : Component
{
    [Authored] private float m_RenderScale = 1f;

    private Camera? m_Camera;
    private Rect m_OriginalRect;

    protected override void OnEnable()
    {
        m_Camera = GetComponent<Camera>();
        if (m_Camera != null)
        {
            m_Camera.BeforeDraw += Shrink;
            m_Camera.AfterDraw += Restore;
        }
    }

    protected override void OnDisable()
    {
        if (m_Camera != null)
        {
            m_Camera.BeforeDraw -= Shrink;
            m_Camera.AfterDraw -= Restore;
        }
    }

    private void Shrink()
    {
        m_OriginalRect = m_Camera!.Viewport;
        if (m_RenderScale != 1f)
        {
            m_Camera.Viewport = new Rect(0f, 0f, m_RenderScale, m_RenderScale);
        }
    }

    private void Restore() => m_Camera!.Viewport = m_OriginalRect;
}
