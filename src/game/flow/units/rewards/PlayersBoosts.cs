/*
 * Gives the quantity held of a boost; a missing ID or an unknown boost counts as 0.
 */
namespace Zimbler.Flow.Units;

public sealed class PlayersBoosts() : ValueUnit<int>("BoostQuantity")
{
    public ValueInput<BoostID?> BoostID { get; } = new("BoostID");

    protected override int Read() => BoostID.Value is { } id ? BoostManager.Instance.GetBoost(id)?.BoostQuantity ?? 0 : 0;
}
