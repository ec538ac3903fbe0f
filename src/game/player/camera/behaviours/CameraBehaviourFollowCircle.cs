/*
 * Turns CameraPoint smoothly to the lane's yaw, while the camera's own local pose keeps yaw 0 and
 * X 0 and leaves the swing to that transform.
 */
namespace Zimbler.Player;

/// <summary>For an arena: the camera hangs from a point in its middle, which turns with the hero's lane.</summary>
public sealed class CameraBehaviourFollowCircle : CameraBehaviour
{
    public Transform CameraPoint = null!;
    public float height = 1f;
    public float distance = 3f;
    public float pitch;
    /// <summary>
    /// Serves as the smoothing time, so a larger value turns more slowly.
    /// </summary>
    public float m_LerpSpeed = 0.5f;

    private float m_YawVelocity;

    public override void InternalUpdate()
    {
        // The transform itself keeps the yaw between updates; only the turning speed is held here,
        // in m_YawVelocity.
        Vector3 angles = CameraPoint.LocalRotation.ToEuler();
        float laneYaw = Hero.InterpolatedLaneOrientation.ToEuler().Y;
        angles.Y = Maths.SmoothDampAngle(angles.Y, laneYaw, ref m_YawVelocity, m_LerpSpeed, Time.DeltaTime);
        CameraPoint.LocalRotation = Rotations.Euler(angles);
        m_Rotation = Rotations.Euler(pitch, 0f, 0f);
        m_Position = Hero.CameraPoint.WithX(0f) + new Vector3(0f, height, distance);
    }

    public override void Reset() => ResetFollow(pitch);

    public override void BeginUse()
    {
        base.BeginUse();
        CameraPoint.LocalPosition = Vector3.Zero;
    }
}
