namespace Zimbler.Hub;

/// <summary>Whenever the ship's camera comes on: the ship's light, sky and music.</summary>
public sealed class ShipAtmosphere : Component
{
    [Authored] private StandardShaderSettings m_Lighting = null!;

    protected override void OnEnable()
    {
        StandardShaderController.Instance.Settings = m_Lighting;
        ShipHubController.Instance.StartShipMusic();
    }
}
