namespace Zimbler.Lifecycle;

/// <summary>Shows for a moment, fades out through the canvas group beside it, and switches itself off.</summary>
public sealed class HUDCollectedItem : Component
{
    private const float m_TIME_UNTIL_FADE = 2f;
    private const float m_FADE_DURATION = 0.5f;

    /// <summary>Below 0 while it fades.</summary>
    private float m_TimeRemaining = m_TIME_UNTIL_FADE;

    [Callable]
    public void Init()
    {
        m_TimeRemaining = m_TIME_UNTIL_FADE;
        SceneObject.SetActive(true);
        Fade();
    }

    protected override void OnFrame()
    {
        m_TimeRemaining -= Time.DeltaTime;
        Fade();
        SceneObject.SetActive(m_TimeRemaining > -m_FADE_DURATION);
    }

    private void Fade() => GetComponent<CanvasGroup>()!.Alpha = Maths.Clamp01(1f + (m_TimeRemaining / m_FADE_DURATION));
}
