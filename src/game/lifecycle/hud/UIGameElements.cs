/*
 * Finds the score text, target graphics and thumb charger among its children when it is created,
 * and hands each the UI camera. Other code reaches them through static properties, which give null
 * while there is no instance or no such child. It also makes alert arrows on request, as children
 * of its own.
 */
namespace Zimbler.Lifecycle;

/// <summary>Holds the widgets that play puts on the screen outside any panel.</summary>
public sealed class UIGameElements : SceneSingleton<UIGameElements>
{
    private const float HighestArrowFromAbove = 0.8f;

    [Authored] private Camera m_UICamera = null!;

    private DynamicUIText? m_DynamicScoreText;
    private TargetGraphicsManager? m_TargetGraphicsManager;
    private ThumbCharger? m_ThumbCharger;

    public static DynamicUIText? DynamicScoreText => Instance != null ? Instance.m_DynamicScoreText : null;

    public static TargetGraphicsManager? TargetGraphicsManager => Instance != null ? Instance.m_TargetGraphicsManager : null;

    public static ThumbCharger? ThumbCharger => Instance != null ? Instance.m_ThumbCharger : null;

    /// <summary>Points at a viewport position: from above, or from below where there is no room above.</summary>
    public static ArrowAlert ShowAlertArrows(float x, float y)
    {
        // Needs a live instance to hang the arrow on. No reference to it is kept here, so the
        // caller has the only one returned.
        ArrowAlert arrow = Content.Load<ArrowAlert>("Resources/ArrowAlert")!.Copy(Instance.Transform);
        arrow.GetComponent<RectTransform>()!.Anchor = new Vector2(x, y);
        // The arrow is turned over only above the limit: y = 0.9 gives 180 degrees, y = 0.8 still
        // gives 0.
        arrow.Transform.LocalEulerAngles = new Vector3(0f, 0f, y > HighestArrowFromAbove ? 180f : 0f);
        return arrow;
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        m_DynamicScoreText = GetComponentInChildren<DynamicUIText>();
        m_TargetGraphicsManager = GetComponentInChildren<TargetGraphicsManager>();
        m_ThumbCharger = GetComponentInChildren<ThumbCharger>();
        m_DynamicScoreText?.Setup(m_UICamera);
        m_TargetGraphicsManager?.Setup(m_UICamera);
        m_ThumbCharger?.Setup(m_UICamera);
    }
}
