namespace Zimbler.Data;

/// <summary>A value that is written as itself and read only from its own kind of JSON value.</summary>
public abstract class SecureConverter<T>(string kind, T blank) : JsonValueConverter
    where T : notnull
{
    public override Type ModelType => typeof(T);

    public override object CreateValue() => blank;

    public override JsonResult TryWrite(object value, out object? json)
    {
        json = value;
        return JsonResult.Success;
    }

    public override JsonResult TryRead(object json, out object? value)
    {
        value = Read(json);
        return value == null ? JsonResult.Expected(kind, json) : JsonResult.Success;
    }

    /// <summary>Null for a JSON value of another kind.</summary>
    protected abstract object? Read(object json);
}
