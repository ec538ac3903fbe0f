namespace Zimbler.Hub;

/// <summary>The satellite's place beside the cockpit. Once the shop is open, it switches the satellite on whenever that is due.</summary>
public sealed class SatelliteContainer : Component
{
    private const int CheatID = 56;

    [Authored] private Satellite m_Satellite = null!;
    [Authored] private float m_FoucsZoom;

    private ShopRoom? m_Shop;

    public void FocusOnSatellite(Action? callback) => ShipHubController.Instance.MoveCameraTo(Transform.Position with { Z = -m_FoucsZoom }, -1f, true, callback);

    // The satellite itself is only created when it first comes, and the entry is needed while it is away.
    protected override void OnCreate() => Arbiscope.AddFunction(CheatID, "Satellite in 1 Minute", m_Satellite.ComeInOneMinute);

    protected override void OnDestroy() => Arbiscope.RemoveFunction(CheatID);

    protected override void OnStart() => m_Shop = ShipHubController.Instance.GetShipRoom<ShopRoom>();

    protected override void OnFrame()
    {
        if (m_Shop is { Unlocked: true } && m_Satellite is { SceneObject.ActiveSelf: false, ReadyToShowSatellite: true })
        {
            m_Satellite.ActivateSatellite();
        }
    }
}
