namespace Zimbler.Data;

/// <summary>Reads an int from the low 32 bits of a JSON number that has neither fraction nor exponent.</summary>
public sealed class SecureIntConverter() : SecureConverter<int>("int", 0)
{
    protected override object? Read(object json) => json is long whole ? unchecked((int)whole) : null;
}
