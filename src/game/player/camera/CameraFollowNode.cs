namespace Zimbler.Player;

/// <summary>Names the place to which a camera goes to show this object.</summary>
public sealed class CameraFollowNode : Component
{
    [Authored] private Transform? m_CameraFollowNode;

    public Transform? Node => m_CameraFollowNode;
}
