namespace Zimbler.Player;

/// <summary>Takes the pose of a transform as it is.</summary>
public sealed class CameraBehaviourFollowNode : CameraBehaviour
{
    public Transform? m_CameraFollowTransform;

    public override void InternalUpdate()
    {
        if (m_CameraFollowTransform != null)
        {
            m_Position = m_CameraFollowTransform.Position;
            m_Rotation = m_CameraFollowTransform.Rotation;
        }
    }
}
