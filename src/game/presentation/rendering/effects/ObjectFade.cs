namespace Zimbler.Presentation;

/// <summary>Fades its object out as the hero passes it, so that it does not hide him from the camera. The material must blend.</summary>
public sealed class ObjectFade : Component
{
    private const float FadeDistance = 4;

    /// <summary>Left out, it is the object itself.</summary>
    [Authored] private Transform? m_FadePoint;

    private Renderer? m_Renderer;

    /// <summary>How far the hero is beyond the fade point. Where there is no hero, a clip may move it.</summary>
    public float Passed
    {
        get;
        set
        {
            field = value;
            m_Renderer?.Tint.A = 1 - Maths.Clamp01(value / FadeDistance);
        }
    }

    protected override void OnEnable()
    {
        m_Renderer = GetComponent<Renderer>();
        m_FadePoint = m_FadePoint != null ? m_FadePoint : Transform;
        Passed = 0;
    }

    protected override void OnFrame()
    {
        if (PlayerController.Instance != null && PlayerController.Instance.CurrentLanePosition.Z - m_FadePoint!.Position.Z is >= 0 and var passed)
        {
            Passed = passed;
        }
    }
}
