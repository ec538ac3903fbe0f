/*
 * Takes colour, prize, icon and save choices from the graph and hands them to Spin, which settles
 * the prize and opens the wheel.
 */
namespace Zimbler.Flow.Units;

public sealed class SpinReplicator : ScriptedSpin
{
    public ValueInput<ReplicatorRoom.eReplicatorColour> Replicator { get; } = new("Replicator");

    /// <summary>
    /// Used only if the machine has no certain prize; if this gives no item either, one is drawn
    /// from the machine's bucket.
    /// </summary>
    public ValueInput<StoreItemID?> ItemID { get; } = new("ItemID");

    public ValueInput<Sprite?> Icon { get; } = new("Icon");

    public ValueInput<bool> SaveBeforeSpin { get; } = new("Save Before Spin", true);

    public ValueInput<bool> SaveAfterSpin { get; } = new("Save After Spin", true);

    protected override void Begin(Action goOn) => Spin(Replicator.Value, ItemID.Value, Icon.Value, SaveBeforeSpin.Value, SaveAfterSpin.Value, goOn);
}
