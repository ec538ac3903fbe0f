namespace Zimbler.Player;

/// <summary>A platform that gives way a little under the hero and comes back.</summary>
/// <param name="seconds">How long that takes.</param>
/// <param name="depths">How deep it is by the share of that time.</param>
public sealed class PlatformDip(float seconds, Curve depths)
{
    private Transform? m_Platform;
    private Vector3 m_Rest;
    private float m_Elapsed;

    public void Begin(Transform platform)
    {
        // In its parent's space, for a mover may carry it off meanwhile.
        (m_Platform, m_Rest) = (platform, platform.LocalPosition);
        m_Elapsed = 0f;
    }

    public void Advance(float deltaTime)
    {
        if (m_Platform == null)
        {
            return;
        }

        m_Elapsed += deltaTime;
        if (m_Elapsed < seconds)
        {
            m_Platform.LocalPosition = m_Platform.LocalPosition.WithY(m_Rest.Y - depths.Evaluate(m_Elapsed / seconds));
        }
        else
        {
            m_Platform.LocalPosition = m_Rest;
            m_Platform = null;
        }
    }
}
