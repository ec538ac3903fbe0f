namespace Zimbler.Player;

/// <summary>Rides on an authored transform, looking at another if one is named, and can glide over to a new one.</summary>
public class CameraBehaviourFollowCutscene : CameraBehaviour
{
    public Transform? m_CameraFollowTransform;
    public Transform? m_CameraLookAtTransform;
    public Curve m_Tween = new();
    public Vector3 m_Offset;

    private Transform? m_NewCameraTransform;
    private Vector3 m_NewOffset;
    private float m_NewCameraTime;
    private float m_NewCameraTimeDelta;

    /// <summary>How far the camera is from its seat in this frame.</summary>
    protected virtual Vector3 Slack => Vector3.Zero;

    /// <summary>Glides to another transform in so many real seconds.</summary>
    public void NewCameraPositon(Transform? transform, Vector3 offset, float time)
    {
        if (transform == null)
        {
            return;
        }

        m_NewCameraTransform = transform;
        m_NewOffset = offset;
        if (time <= 0.01f || m_CameraFollowTransform == null)
        {
            Arrive();
        }
        else
        {
            m_NewCameraTime = time;
            m_NewCameraTimeDelta = 1f / time;
        }
    }

    public override void InternalUpdate()
    {
        if (m_CameraFollowTransform == null || Glide(m_CameraFollowTransform))
        {
            return;
        }

        // An animation holds the camera still by shrinking the followed transform's parent.
        Transform? parent = m_CameraFollowTransform.Parent;
        if (parent == null || parent.LocalScale.X >= 1f)
        {
            m_Position = m_CameraFollowTransform.Position + m_Offset + Slack;
            m_Rotation = m_CameraLookAtTransform != null
                ? Rotations.Look(m_CameraLookAtTransform.Position - m_Position)
                : m_CameraFollowTransform.Rotation;
        }
    }

    public override void Reset()
    {
        base.Reset();
        m_NewCameraTransform = null;
        m_NewOffset = Vector3.Zero;
    }

    /// <summary>Answers whether a glide is still under way.</summary>
    private bool Glide(Transform from)
    {
        if (m_NewCameraTransform == null)
        {
            return false;
        }

        m_NewCameraTime -= Time.UnscaledDeltaTime;
        if (m_NewCameraTime <= 0f)
        {
            Arrive();
            return false;
        }

        float progress = m_Tween.Evaluate(1f - m_NewCameraTime * m_NewCameraTimeDelta);
        m_Rotation = Rotations.Slerp(from.Rotation, m_NewCameraTransform.Rotation, progress);
        m_Position = Maths.Slerp(from.Position + m_Offset, m_NewCameraTransform.Position + m_NewOffset, progress);
        return true;
    }

    private void Arrive()
    {
        m_CameraFollowTransform = m_NewCameraTransform;
        m_Offset = m_NewOffset;
        m_NewCameraTransform = null;
    }
}
