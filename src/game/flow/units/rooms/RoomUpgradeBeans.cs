namespace Zimbler.Flow.Units;

/// <summary>The price of a room's next upgrade; 0 at its last level.</summary>
public sealed class RoomUpgradeBeans() : ValueUnit<int>("Beans")
{
    public ValueInput<RoomID?> RoomID { get; } = new("RoomID");

    protected override int Read() => RoomID.Find<ShipRoomBase>() is { } room ? room.GetLevelData(room.CurrentLevel)?.UpgradeCost.Cost ?? 0 : 0;
}
