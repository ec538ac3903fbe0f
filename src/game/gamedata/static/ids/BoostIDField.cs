namespace Zimbler.Data;

/// <summary>A reference to a boost.</summary>
[JsonVersion("BoostIDField.v1")]
public sealed class BoostIDField(string? guid) : GuidField(guid)
{
    public BoostIDField()
        : this(null)
    {
    }

    public BoostID? BoostID => BoostIDTable.BoostID(Guid);

    protected override bool Exists => BoostIDTable.Exists(Guid);

    protected override string TableName => "Boost ID table";
}
