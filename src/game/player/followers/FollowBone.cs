namespace Zimbler.Player;

/// <summary>Pins its object to a bone of the hero.</summary>
public sealed class FollowBone : Component
{
    /// <summary>A path from the parent of the rig's root, such as "Model/Body".</summary>
    public string m_BoneName = "";

    private Transform? m_BoneTransform;

    protected override void OnEnable() => m_BoneTransform = PlayerController.Instance?.RigTransformRoot?.Parent?.Find(m_BoneName);

    protected override void OnDisable() => m_BoneTransform = null;

    protected override void OnLateFrame()
    {
        if (m_BoneTransform != null)
        {
            Transform.SetPositionAndRotation(m_BoneTransform.Position, m_BoneTransform.Rotation);
        }
    }
}
