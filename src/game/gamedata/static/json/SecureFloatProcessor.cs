namespace Zimbler.Data;

/// <summary>Reads a float from any JSON number.</summary>
public sealed class SecureFloatProcessor() : SecureConverter<float>("double", 0f)
{
    protected override object? Read(object json) => json is double or long ? Convert.ToSingle(json) : null;
}
