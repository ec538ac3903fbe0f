namespace Zimbler.Level;

/// <summary>Shows a pickup on its platform until that is collected.</summary>
public sealed class PlatformPickup : Component
{
    public SceneObject? m_Pickup;

    [Callable]
    public void OnCollect() => m_Pickup?.SetActive(false);

    protected override void OnEnable() => m_Pickup?.SetActive(true);
}
