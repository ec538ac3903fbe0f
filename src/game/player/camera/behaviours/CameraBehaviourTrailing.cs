namespace Zimbler.Player;

/// <summary>Hangs at a fixed height and distance behind a point and trails it softly from side to side.</summary>
public abstract class CameraBehaviourTrailing : CameraBehaviour
{
    public float height = 1f;
    public float distance = 3f;
    public float pitch;
    public float m_YRoataionOffset;

    /// <summary>Seconds by which it trails.</summary>
    public float m_LerpSpeed = 0.5f;

    private float m_Velocity;

    public override void Reset() => ResetFollow(pitch);

    /// <param name="trailedX">Where the trailing has got to.</param>
    /// <param name="point">What is followed.</param>
    /// <param name="yaw">Which way the camera looks.</param>
    protected void Trail(ref float trailedX, Vector3 point, float yaw)
    {
        // Coming back into use it takes over from the camera, not from where some earlier jump left it.
        if (!Continues(out float deltaTime))
        {
            trailedX = Controller.MainCameraTransform.Position.X;
            m_Velocity = 0f;
        }

        trailedX = Maths.SmoothDamp(trailedX, point.X, ref m_Velocity, m_LerpSpeed, deltaTime);
        m_Rotation = Rotations.Euler(pitch, yaw, 0f);
        m_Position = new Vector3(trailedX, point.Y + height, point.Z) + Behind(0f, m_YRoataionOffset, distance);
    }
}
