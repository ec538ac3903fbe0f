namespace Zimbler.Player;

/// <summary>A platform that gives way a little under the hero and comes back.</summary>
/// <param name="seconds">How long that takes.</param>
/// <param name="depths">How deep it is by the share of that time.</param>
public sealed class PlatformDip(float seconds, Curve depths)
{
    private Transform? m_Platform;
    private float m_RestHeight;
    private float m_Elapsed;

    public void Begin(Transform platform)
    {
        // The one before may not stay down.
        Advance(seconds);

        // In its parent's space, for a mover may carry it off meanwhile.
        (m_Platform, m_RestHeight, m_Elapsed) = (platform, platform.LocalPosition.Y, 0f);
    }

    public void Advance(float deltaTime)
    {
        if (m_Platform == null)
        {
            return;
        }

        m_Elapsed += deltaTime;
        bool isBack = m_Elapsed >= seconds;
        m_Platform.LocalPosition = m_Platform.LocalPosition.WithY(m_RestHeight - (isBack ? 0f : depths.Evaluate(m_Elapsed / seconds)));
        m_Platform = isBack ? null : m_Platform;
    }
}
