namespace Zimbler.Player;

/// <summary>Trails the rocket, taking only a share of its sideways way.</summary>
public sealed class CameraBehaviourFollowRocket : CameraBehaviourTrailing
{
    public float m_XScale = 1f;

    public override void InternalUpdate() =>
        Trail(ref m_Position.X, Hero.CameraPoint * new Vector3(m_XScale, 1f, 1f), m_YRoataionOffset);
}
