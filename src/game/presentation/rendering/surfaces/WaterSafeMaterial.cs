namespace Zimbler.Presentation;

/// <summary>Gives a renderer the scrolling material of a tagged object, as soon as there is one, so that both flow in step.</summary>
public sealed class WaterSafeMaterial : Component
{
    [Authored] private Renderer? m_ObjectRenderer;
    [Authored] private string m_FindTag = "";

    private AnimateUVs? m_AnimatedUVs;

    protected override void OnCreate()
    {
        if (m_ObjectRenderer == null)
        {
            m_ObjectRenderer = GetComponent<Renderer>();
        }
    }

    protected override void OnFrame()
    {
        m_AnimatedUVs = SceneObject.FindWithTag(m_FindTag)?.GetComponent<AnimateUVs>();
        if (m_AnimatedUVs == null)
        {
            return;
        }

        if (m_ObjectRenderer != null && m_AnimatedUVs.targetMaterial is { } water && m_ObjectRenderer.SharedMaterial != water)
        {
            m_ObjectRenderer.SharedMaterial = water;
        }

        Enabled = false;
    }
}
