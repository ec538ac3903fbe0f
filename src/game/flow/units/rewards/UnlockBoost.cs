/*
 * Unlocks a boost by its ID; without an ID or a matching boost, nothing happens.
 */
namespace Zimbler.Flow.Units;

public sealed class UnlockBoost : ActionUnit
{
    public ValueInput<BoostID?> BoostID { get; } = new("BoostID");

    protected override void Act() => (BoostID.Value is { } id ? BoostManager.Instance.GetBoost(id) : null)?.UnlockBoost();
}
