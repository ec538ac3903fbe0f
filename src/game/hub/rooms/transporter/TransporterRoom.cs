namespace Zimbler.Hub;

/// <summary>Where the beans arrive and gather.</summary>
public sealed class TransporterRoom : ShipRoomBase
{
    public override void PostUpgradeSuccessActions()
    {
        base.PostUpgradeSuccessActions();
        StartWarpIn();
    }
}
