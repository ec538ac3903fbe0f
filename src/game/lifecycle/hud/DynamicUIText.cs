namespace Zimbler.Lifecycle;

/// <summary>The points that float up from where they were won.</summary>
public sealed class DynamicUIText : SceneObjectPool<DynamicScoreText>
{
    public const float TimeToShow = 0.5f;

    [Authored] private Camera? m_UICamera;

    public void Setup(Camera camera) => m_UICamera = m_UICamera != null ? m_UICamera : camera;

    public void CreateViewportSpaceScoreText(float x, float y, int score, int tier)
    {
        DynamicScoreText text = Pop();
        text.SetText(score, TimeToShow, tier);
        text.Transform.Position = m_UICamera!.ViewportToWorld(new Vector3(x, y, Canvas.Depth));
    }
}
