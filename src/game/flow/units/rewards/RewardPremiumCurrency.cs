/*
 * Adds the quantity to CurrencyGems in the wallet; a quantity of 0 leaves the sum the same.
 */
namespace Zimbler.Flow.Units;

/// <summary>Gives blue coins without saving.</summary>
public sealed class RewardPremiumCurrency : ActionUnit
{
    public ValueInput<int> Quantity { get; } = new("Quantity");

    protected override void Act() => Wallet.CurrencyGems += Quantity.Value;
}
