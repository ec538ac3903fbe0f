namespace Zimbler.Player;

/// <summary>Takes the hero's place on the lane, without his height, on the chosen axes.</summary>
public class FollowPlayer : Component
{
    public bool m_FollowX = true;
    public bool m_FollowY = true;
    public bool m_FollowZ = true;

    protected virtual Transform Followed => PlayerController.Instance.TransformRoot;

    protected override void OnFrame()
    {
        if (PlayerController.Instance != null)
        {
            (Vector3 own, Vector3 his) = (Transform.Position, Followed.Position);
            Transform.Position = new Vector3(m_FollowX ? his.X : own.X, m_FollowY ? his.Y : own.Y, m_FollowZ ? his.Z : own.Z);
        }
    }
}
