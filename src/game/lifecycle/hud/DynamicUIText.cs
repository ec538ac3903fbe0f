namespace Zimbler.Lifecycle;

/// <summary>The points that float up from where they were won.</summary>
public sealed class DynamicUIText : SceneObjectPool<DynamicScoreText>
{
    public const float TimeToShow = 0.5f;

    /// <summary>How far a text reaches while it rises to the right, in units of the canvas. What is won at the edge is told whole, too, beside the meter.</summary>
    private const float ReachLeft = 75f;
    private const float ReachRight = 330f;

    [Authored] private Camera? m_UICamera;

    public void Setup(Camera camera) => m_UICamera = m_UICamera != null ? m_UICamera : camera;

    public void CreateViewportSpaceScoreText(float x, float y, int score, int tier) => CreateTextViewportSpace(x, y, score, tier, isEventText: false);

    public void CreateViewportSpaceEventPointText(float x, float y, int points, int tier) => CreateTextViewportSpace(x, y, points, tier, isEventText: true);

    private void CreateTextViewportSpace(float x, float y, int points, int tier, bool isEventText)
    {
        DynamicScoreText text = Pop();
        text.SetText(points, TimeToShow, tier, isEventText);
        float unit = text.Transform.WorldScale.X / (m_UICamera!.HalfSizeAt(Canvas.Depth).X * 2f);
        float inside = Maths.Clamp(x, ReachLeft * unit, 1f - (ReachRight * unit));
        text.Transform.Position = m_UICamera.ViewportToWorld(new Vector3(inside, y, Canvas.Depth));
    }
}
