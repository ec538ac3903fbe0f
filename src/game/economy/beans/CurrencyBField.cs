namespace Zimbler.Economy;

/// <summary>A reference to a kind of bean.</summary>
[JsonVersion("CurrencyBField.v1")]
public sealed class CurrencyBField() : GuidField(null)
{
    public CurrencyBType? CurrencyBType => CurrencyBTable.CurrencyBType(Guid);

    protected override bool Exists => CurrencyBTable.Exists(Guid);

    protected override string TableName => "Currency B Table";
}
