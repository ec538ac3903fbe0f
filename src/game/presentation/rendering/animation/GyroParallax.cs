/*
 * Eases its object's local pose towards an offset from the pose it had at the start. Each frame
 * the tilt is normalised, reduced to the chosen axes and scaled, once for the position and once
 * for the rotation. With all switches of one kind off, that part of the pose is never written.
 */
namespace Zimbler.Presentation;

/// <summary>Shifts and turns its object against the tilt, which on a desktop follows the pointer.</summary>
public sealed class GyroParallax : Component
{
    [Authored] private bool m_MoveX = true;
    [Authored] private bool m_MoveY = true;
    [Authored] private bool m_MoveZ = true;
    [Authored] private bool m_RotateX;
    [Authored] private bool m_RotateY;
    [Authored] private bool m_RotateZ;
    [Authored] private float m_ParallaxScale = 1;
    [Authored] private float m_ParallaxSpeed = 5;

    /// <summary>Degrees.</summary>
    [Authored] private float m_RotateScale = 1;
    [Authored] private float m_RotateSpeed = 5;

    private Vector3 m_LocalStartPosition;
    private Quaternion m_LocalStartRotation;

    protected override void OnStart()
    {
        // Only a warning: the component still runs each frame.
        if (Input.Tilt == Vector3.Zero)
        {
            Logger.Warning("[GyroParallax] Gyroscope is not enabled, parallax effects will not work.");
        }

        (m_LocalStartPosition, m_LocalStartRotation) = (Transform.LocalPosition, Transform.LocalRotation);
    }

    protected override void OnFrame()
    {
        Vector3 gravity = Input.Tilt.Normalised();
        if (m_MoveX || m_MoveY || m_MoveZ)
        {
            // Measured from the start position, so offsets don't add up over frames. With a scale
            // of 1, a tilt of (1, 0, 0) aims one unit towards negative x.
            Vector3 target = m_LocalStartPosition - (m_ParallaxScale * gravity * Mask(m_MoveX, m_MoveY, m_MoveZ));
            // Closes a share of the remaining gap: at speed 5 and 0.02 seconds a frame, a tenth.
            Transform.LocalPosition = Maths.Lerp(Transform.LocalPosition, target, Time.DeltaTime * m_ParallaxSpeed);
        }

        if (m_RotateX || m_RotateY || m_RotateZ)
        {
            // A lean to the side turns about y, and one forwards about x.
            Vector3 angles = -m_RotateScale * new Vector3(gravity.Y, gravity.X, gravity.Z) * Mask(m_RotateX, m_RotateY, m_RotateZ);
            Quaternion target = Rotations.Euler(angles) * m_LocalStartRotation;
            Transform.LocalRotation = Rotations.Slerp(Transform.LocalRotation, target, Time.DeltaTime * m_RotateSpeed);
        }
    }

    private static Vector3 Mask(bool x, bool y, bool z) => new(x ? 1 : 0, y ? 1 : 0, z ? 1 : 0);
}
