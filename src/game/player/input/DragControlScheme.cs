/*
 * Keeps the held finger's offset from the middle in OnDragged, and Update smooths it and adds it
 * to the position, so a finger held still goes on moving the hero.
 */
namespace Zimbler.Player;

/// <summary>The farther a finger is from the middle of the screen, the faster the hero moves that way.</summary>
public sealed class DragControlScheme(PlayerController controller) : ControlScheme(controller)
{
    private const float m_LS_kFilteringFactor = 0.1f;

    private float m_DragOffset;
    private float m_LS_OurTilt;
    private int m_TiltFingerID = Input.NoPointer;

    public float Tilt => m_LS_OurTilt;

    public override void Reset() => m_LS_OurTilt = m_DragOffset = 0f;

    public override float Update(float current, bool invert) =>
        current + Lean(ref m_LS_OurTilt, LimitLean(m_DragOffset, invert), m_LS_kFilteringFactor, m_Controller.TiltSensitivity);

    public override void OnDragged(ITouch touch)
    {
        if (m_TiltFingerID == Input.NoPointer || m_TiltFingerID == touch.fingerId)
        {
            m_TiltFingerID = touch.fingerId;
            // Runs from -0.3 at the left edge to 0.3 at the right: on a width of 1000, x = 750
            // gives 250 / 1667 = 0.15.
            m_DragOffset = (touch.position.X - Screen.Width / 2) / (Screen.Width / 0.6f);
        }
    }

    public override void OnDragEnded(ITouch touch)
    {
        if (m_TiltFingerID == touch.fingerId)
        {
            m_TiltFingerID = Input.NoPointer;
            // The smoothed lean is left to fade by a tenth per step, so the hero glides out.
            m_DragOffset = 0f;
        }
    }
}
