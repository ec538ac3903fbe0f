namespace Zimbler.Flow.Units;

/// <summary>The beans of a kind that are left to spend.</summary>
public sealed class BeansOwned() : ValueUnit<int>("Beans")
{
    public ValueInput<CurrencyBType?> CurrencyType { get; } = new("CurrencyType");

    protected override int Read() => CurrencyType.Value?.AmountOwned ?? 0;
}
