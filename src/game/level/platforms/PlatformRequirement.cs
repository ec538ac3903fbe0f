namespace Zimbler.Level;

/// <summary>Switches its object off unless it is meant for this edition of the game, which is that of <see cref="m_Google"/>.</summary>
public sealed class PlatformRequirement : Component
{
    public bool m_ChinaSafe;
    public bool m_Google;
    public bool m_iOS;
    public bool m_WebPlayer;

    protected override void OnCreate() => SceneObject.SetActive(m_Google);
}
