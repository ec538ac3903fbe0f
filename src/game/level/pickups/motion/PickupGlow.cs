/*
 * Turns to the main camera each frame, then sets roll and scale of the child found on start from
 * the time since it was enabled.
 */
namespace Zimbler.Level;

/// <summary>Faces the camera, and lets its child "Glowy_1" roll and pulse.</summary>
public sealed class PickupGlow : Component
{
    private const float DegreesPerSecond = 50f;

    [Authored] private Curve m_ScaleCurve = null!;
    [Authored] private bool m_useSpin = true;

    private Transform? m_TransformGlow1;
    private float m_Time;

    protected override void OnStart() => m_TransformGlow1 = Transform.Find("Glowy_1");

    protected override void OnEnable() => m_Time = 0f;

    protected override void OnFrame()
    {
        if (CameraController.Instance != null)
        {
            Transform.LookAt(CameraController.Instance.MainCameraTransform.Position);
        }

        if (m_TransformGlow1 != null)
        {
            if (m_useSpin)
            {
                // Set from the clock, not added up: one second gives 50 degrees. X and Y keep
                // their values.
                m_TransformGlow1.LocalEulerAngles = m_TransformGlow1.LocalEulerAngles.WithZ((m_Time + Time.DeltaTime) * DegreesPerSecond);
            }

            m_TransformGlow1.LocalScale = new Vector3(m_ScaleCurve.Evaluate(m_Time));
        }

        // Advanced last, so the first frame after enabling reads the scale curve at 0.
        m_Time += Time.DeltaTime;
    }
}
