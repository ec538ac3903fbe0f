namespace Zimbler.Data;

/// <summary>Reads a text from a JSON string only.</summary>
public sealed class SecureStringConverter() : SecureConverter<string>("string", "")
{
    protected override object? Read(object json) => json as string;
}
