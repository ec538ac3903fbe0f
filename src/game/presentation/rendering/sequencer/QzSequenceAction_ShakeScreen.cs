/*
 * Passes its time and intensity on to the camera controller; without a controller, or with a time
 * of 0 or less, nothing happens.
 */
namespace Zimbler.Presentation;

/// <summary>Shakes the level's camera.</summary>
public sealed class QzSequenceAction_ShakeScreen : QzSequenceAction
{
    public float m_ShakeTime;
    public float m_ShakeIntensity;

    public override void DoEvent()
    {
        if (CameraController.Instance != null && m_ShakeTime > 0)
        {
            CameraController.Instance.DoCameraShake(m_ShakeTime, m_ShakeIntensity);
        }
    }
}
