/*
 * Works like SpinReplicator, but with the colour fixed to silver and saving before and after the
 * spin switched on.
 */
namespace Zimbler.Flow.Units;

public sealed class SpinSilverReplicator : ScriptedSpin
{
    public ValueInput<StoreItemID?> ItemID { get; } = new("ItemID");

    public ValueInput<Sprite?> Icon { get; } = new("Icon");

    protected override void Begin(Action goOn) => Spin(ReplicatorRoom.eReplicatorColour.Silver, ItemID.Value, Icon.Value, true, true, goOn);
}
