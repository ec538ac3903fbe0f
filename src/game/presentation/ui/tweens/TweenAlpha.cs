namespace Zimbler.Presentation;

/// <summary>Fades the <see cref="CanvasGroup"/> of its object.</summary>
public sealed class TweenAlpha : TweenBase
{
    [Authored] private float m_StartAlpha;
    [Authored] private float m_EndAlpha = 1f;

    private CanvasGroup m_CanvasGroup = null!;

    public float StartAlpha { get => m_StartAlpha; set => m_StartAlpha = Maths.Clamp01(value); }

    public float EndAlpha { get => m_EndAlpha; set => m_EndAlpha = Maths.Clamp01(value); }

    protected override void OnCreate() => m_CanvasGroup = GetComponent<CanvasGroup>() ?? SceneObject.AddComponent<CanvasGroup>();

    protected override void UpdateTween(float curvePos) => m_CanvasGroup.Alpha = Maths.Clamp01(Maths.LerpUnclamped(m_StartAlpha, m_EndAlpha, curvePos));
}
