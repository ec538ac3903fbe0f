namespace Zimbler.Lifecycle;

/// <summary>The beam is wide and grey while it looks for the hero, and narrow and green once it has him.</summary>
public sealed class ControlAlignmentBeam : Component
{
    private const float SearchingWidth = 3.4f;
    private const float AlignedWidth = 2f;
    private const float WidthRate = 3f;

    [Authored] private Renderer m_Renderer = null!;
    [Authored] private Colour m_SearchingColour;
    [Authored] private Colour m_AlignedColour;

    private bool m_IsAligned;

    public void SetAlignment(bool isCorrect) => m_IsAligned = isCorrect;

    protected override void OnEnable() => Show(SearchingWidth);

    protected override void OnFrame() =>
        Show(Maths.Lerp(Transform.LocalScale.X, m_IsAligned ? AlignedWidth : SearchingWidth, WidthRate * Time.DeltaTime));

    private void Show(float width)
    {
        Transform.LocalScale = new Vector3(width, Transform.LocalScale.Y, width);
        m_Renderer.Tint = m_IsAligned ? m_AlignedColour : m_SearchingColour;
    }
}
