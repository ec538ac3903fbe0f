namespace Zimbler.Data;

/// <summary>Reads an asset from its content path. Only for shipped files: text from the backend never names assets.</summary>
public sealed class AssetPathConverter<T> : JsonValueConverter
    where T : Asset, new()
{
    public override Type ModelType => typeof(T);

    public override object CreateValue() => new T();

    public override JsonResult TryWrite(object value, out object? json)
    {
        json = null;
        return JsonResult.Error($"A {typeof(T).Name} is authored in a file of its own");
    }

    public override JsonResult TryRead(object json, out object? value)
    {
        value = json is string path ? Content.Load<T>(path) : null;
        return value == null ? JsonResult.Expected($"the path of a {typeof(T).Name}", json) : JsonResult.Success;
    }
}
