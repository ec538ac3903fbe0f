namespace Zimbler.Presentation;

/// <summary>A shadow that grows wide and faint as what casts it rises.</summary>
public sealed class BobShadow : Component
{
    [Authored] private SceneObject? m_BobShadow;

    /// <summary>What is scaled and faded; left out, the shadow object.</summary>
    [Authored] private Transform? m_BobShadowTransform;

    /// <summary>The height at which the "Max" values are reached.</summary>
    [Authored] private float m_BobShadowLength = 10;
    [Authored] private float m_BobShadowScaleMin = 1;
    [Authored] private float m_BobShadowScaleMax = 2;
    [Authored] private float m_BobShadowAlphaMin = 0.5f;
    [Authored] private float m_BobShadowAlphaMax;

    /// <summary>How far above its shadow the object is. A clip may move it.</summary>
    public float Height
    {
        get;
        set
        {
            field = value;
            Transform? shadow = m_BobShadowTransform != null ? m_BobShadowTransform : m_BobShadow?.Transform;
            if (shadow != null)
            {
                float share = value / m_BobShadowLength;
                shadow.LocalScale = new Vector3(Maths.Lerp(m_BobShadowScaleMin, m_BobShadowScaleMax, share));
                shadow.GetComponent<Renderer>()?.Tint.A = Maths.Lerp(m_BobShadowAlphaMin, m_BobShadowAlphaMax, share);
            }
        }
    }

    [Callable]
    public void Show(bool shown) => m_BobShadow?.SetActive(shown);

    /// <summary>The shadow stays where it lies, whatever the offset.</summary>
    public void RepositionShadow(Vector3 offset, float length) => Height = length;
}
