namespace Zimbler.Player;

/// <summary>Rides on the hero's trail while he runs.</summary>
public sealed class FollowObject : Component
{
    [Authored] private float m_Distance;

    protected override void OnFrame()
    {
        if (PlayerController.Instance.GameRunning)
        {
            FollowManager.Instance.UpdateDistance(m_Distance, Transform);
        }
    }
}
