/*
 * Makes 16 hidden or shown markers ahead of time and, on each touch event, moves the one whose
 * index is the finger's number. The subscription follows the enabling of the component, while the
 * markers are made only in OnStart.
 */
namespace Zimbler.DevTools;

/// <summary>Marks each finger that is down, or the pressed mouse, while "Show Touch Input" is on.</summary>
public sealed class VisualiseInput : Component
{
    private const int Fingers = 16;

    [Authored] private RectTransform m_TouchTemplate = null!;
    [Authored] private Camera m_UICamera = null!;

    private RectTransform[] m_VisualTouches = [];

    protected override void OnStart() => m_VisualTouches = [.. Enumerable.Range(0, Fingers).Select(_ => m_TouchTemplate.Copy(Transform))];

    protected override void OnEnable() => Input.Touched += Mark;

    protected override void OnDisable() => Input.Touched -= Mark;

    private void Mark(int finger, Vector2 position, PointerPhase phase)
    {
        // Negative numbers share marker 0. A finger from 16 on, or an event before OnStart, finds
        // no marker and is passed over.
        if (m_VisualTouches.ElementAtOrDefault(Math.Max(finger, 0)) is not { } marker)
        {
            return;
        }

        if (phase == PointerPhase.Ended || GameController.Instance == null || !GameController.Instance.VisualiseInput)
        {
            marker.SceneObject.SetActive(false);
            return;
        }

        // Only a new press shows a marker. If the setting comes on while a finger is down, that
        // finger stays unmarked until it is pressed again.
        marker.SceneObject.SetActive(phase == PointerPhase.Began || marker.SceneObject.ActiveSelf);
        // The viewport position is a share of the screen, so 0.5 across a canvas 800 wide becomes
        // 400.
        marker.Position = m_UICamera.ScreenToViewport(new Vector3(position, 0f)).AsVector2() * GetComponentInParent<Canvas>()!.Area.Size;
    }
}
