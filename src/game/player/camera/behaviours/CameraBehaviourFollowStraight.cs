namespace Zimbler.Player;

/// <summary>
/// The running camera. It lets the hero move in a band around the middle of the view, takes his height only when the
/// track rises or falls, and ducks under ceilings.
/// </summary>
public sealed class CameraBehaviourFollowStraight : CameraBehaviour
{
    private const float CatchUpSeconds = 0.25f;

    public float m_Height = 1f;
    public float m_Distance = 3f;
    public float m_Pitch;

    /// <summary>Half the width of the band, as a share of the view's width.</summary>
    public float m_FractionBorder = 0.06f;

    /// <summary>Seconds by which sideways and upward moves are softened; 0 follows rigidly.</summary>
    public float m_Softness;
    public Transform? m_OverrideLookAt;

    private bool m_zoonIn;
    private bool m_zoonOut;
    private (float Distance, float Height, float Pitch) m_OpenPose;
    private float m_WantedY;
    private Vector2 m_Velocity;

    /// <summary>A dash has it take his height in the middle of a hop. That is how far it still is from there, and how fast it comes.</summary>
    private (float Way, float Speed) m_Behind;
    private bool m_TookHeight;

    public override void InternalUpdate()
    {
        ProbeOverhead();
        Vector3 target = m_OverrideLookAt != null ? m_OverrideLookAt.Position : Hero.CameraPoint;
        m_Rotation = Rotations.Euler(m_Pitch, 0f, 0f);
        Vector3 wanted = target + m_Rotation.Rotate(new Vector3(0f, m_Height, -m_Distance * Controller.AspectScale));
        bool takesHeight = Hero.CameraFallow();
        if (!Continues(out float deltaTime))
        {
            // Coming back into use, perhaps in the middle of a hop, it starts squarely behind where the hero comes down.
            m_WantedY = wanted.Y - Hero.CameraLift;
            m_Position = wanted.WithY(m_WantedY);
            m_Velocity = Vector2.Zero;
            m_Behind = default;
        }
        else
        {
            m_Behind.Way += Hero.InDash && !m_TookHeight ? m_WantedY - wanted.Y : 0f;
            m_Behind.Way = Maths.Spring(m_Behind.Way, ref m_Behind.Speed, CatchUpSeconds, deltaTime);
            m_WantedY = takesHeight ? wanted.Y : m_WantedY;
            float band = HalfBandWidth(target, wanted);
            m_Position = new Vector3(SoftenX(Maths.Clamp(m_Position.X, wanted.X - band, wanted.X + band), deltaTime), SoftenY(m_WantedY + m_Behind.Way, deltaTime), wanted.Z);
        }

        m_TookHeight = takesHeight;
    }

    public override void Reset() => ResetFollow(m_Pitch);

    protected override void OnPrepare() => m_OpenPose = (m_Distance, m_Height, m_Pitch);

    protected override void OnStart()
    {
        if (SceneObject.Name == "CameraBehavior_FollowStraight")
        {
            DebugMovementSwitchUI.AddVariable(0, "Camera FOV", fieldOfView, 70f, 100f, value => fieldOfView = value, 0.5f);
            DebugMovementSwitchUI.AddVariable(0, "Camera Distance", m_Distance, 1f, 20f, value => m_Distance = m_OpenPose.Distance = value, 0.5f);
            DebugMovementSwitchUI.AddVariable(0, "Camera Pitch", m_Pitch, 0f, 75f, value => m_Pitch = m_OpenPose.Pitch = value, 0.5f);
            DebugMovementSwitchUI.AddVariable(0, "Camera Height", m_Height, 0f, 10f, value => m_Height = m_OpenPose.Height = value, 0.5f);
        }
    }

    private float SoftenX(float wanted, float deltaTime) =>
        m_Softness > 0f ? Maths.SmoothDamp(m_Position.X, wanted, ref m_Velocity.X, m_Softness, deltaTime) : wanted;

    // SmoothDamp would stop the rising camera dead where it meets a hero who is coming down again.
    private float SoftenY(float wanted, float deltaTime) =>
        m_Softness > 0f ? wanted + Maths.Spring(m_Position.Y - wanted, ref m_Velocity.Y, m_Softness, deltaTime) : wanted;

    private float HalfBandWidth(Vector3 target, Vector3 camera)
    {
        float depth = (target - camera).WithX(0f).Length();
        float viewWidth = 2f * depth * MathF.Tan(fieldOfView * Maths.Deg2Rad / 2f) * Controller.MainCamera.Aspect;
        return viewWidth * m_FractionBorder;
    }

    private void ProbeOverhead()
    {
        Vector3 below = Transform.Position - 2f * Vector3.UnitY;
        if (Physics.Raycast(below + 10f * Vector3.UnitZ, Vector3.UnitY, 15f, HeroLayers.Ceilings, out CastHit ceiling))
        {
            float distance = Vector3.Distance(below, ceiling.Point);
            if (distance < 11f && !m_zoonIn)
            {
                StartZoom(zoomIn: true);
            }
            else if (distance > 17f && !m_zoonOut)
            {
                StartZoom(zoomIn: false);
            }
        }
        else if (m_zoonIn)
        {
            StartZoom(zoomIn: false);
        }
    }

    private void StartZoom(bool zoomIn)
    {
        m_zoonIn = zoomIn;
        m_zoonOut = !zoomIn;
        StopAllRoutines();
        StartRoutine(zoomIn ? Zoom(9.5f, 3f, 20f) : Zoom(m_OpenPose.Distance, m_OpenPose.Height, m_OpenPose.Pitch));
    }

    private IEnumerator<Wait> Zoom(float distance, float height, float pitch)
    {
        (float fromDistance, float fromHeight, float fromPitch) = (m_Distance, m_Height, m_Pitch);
        for (float elapsed = 0f; elapsed < 1f;)
        {
            yield return Wait.NextFrame;
            elapsed += Time.DeltaTime;
            m_Distance = Maths.Lerp(fromDistance, distance, elapsed);
            m_Height = Maths.Lerp(fromHeight, height, elapsed);
            m_Pitch = Maths.Lerp(fromPitch, pitch, elapsed);
        }
    }
}
