namespace Zimbler.Data;

/// <summary>For an asset that never travels in JSON: it is written as an empty text and read back as none.</summary>
public abstract class BlankAssetConverter<T> : JsonValueConverter
    where T : Asset, new()
{
    public override Type ModelType => typeof(T);

    public override object CreateValue() => new T();

    public override JsonResult TryWrite(object value, out object? json)
    {
        json = "";
        return JsonResult.Success;
    }

    public override JsonResult TryRead(object json, out object? value)
    {
        value = null;
        return json is string ? JsonResult.Success : JsonResult.Expected("string", json);
    }
}
