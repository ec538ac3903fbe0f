/*
 * Scales a bar's width by a fraction and colours it by state. Both setters run InitializeOnce
 * first, since they may be called before OnCreate, and the full width has to be measured before
 * the first change. Calling Initialize again takes the width of that moment as full.
 */
namespace Zimbler.Lifecycle;

/// <summary>A bar that shows a combo running out.</summary>
public sealed class ScoreComboBar : Component
{
    [Authored] private RectTransform m_Transform = null!;

    private CanvasImage m_Image = null!;
    private float m_FullWidth;
    private bool m_Initialized;

    public enum eState
    {
        Normal,
        Warning,
    }

    /// <summary>Takes the bar's present width as full.</summary>
    public void Initialize()
    {
        m_FullWidth = m_Transform.Area.Width;
        m_Image = m_Transform.GetComponent<CanvasImage>()!;
        m_Initialized = true;
    }

    [Callable]
    public void SetFraction(float fraction)
    {
        InitializeOnce();
        // Adds the gap between wanted and present width. With a full width of 200, a present one
        // of 150 and a fraction of 0.5, that is 100 - 150 = -50.
        m_Transform.Size.X += (m_FullWidth * fraction) - m_Transform.Area.Width;
    }

    [Callable]
    public void SetState(eState state)
    {
        InitializeOnce();
        m_Image.Colour = state switch
        {
            eState.Normal => new Colour(1f, 0.75f, 0f, 1f),
            eState.Warning => new Colour(0.99f, 0f, 0.01f, 1f),
            _ => m_Image.Colour,
        };
    }

    protected override void OnCreate() => InitializeOnce();

    private void InitializeOnce()
    {
        if (!m_Initialized)
        {
            Initialize();
        }
    }
}
