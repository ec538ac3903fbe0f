namespace Zimbler.Flow.Units;

/// <summary>All beans of a kind that were ever brought home.</summary>
public sealed class PlayersBeans() : ValueUnit<int>("Beans")
{
    public ValueInput<CurrencyBType?> CurrencyType { get; } = new("CurrencyType");

    protected override int Read() => CurrencyType.Value?.AmountCollected ?? 0;
}
