namespace Engine;

/// <summary>Decides how one type looks in JSON. The JSON side is a plain value of <see cref="JsonDictionary"/>.</summary>
public abstract class JsonValueConverter
{
    public abstract Type ModelType { get; }

    /// <summary>What JSON null reads as when the model type is a value type.</summary>
    public abstract object CreateValue();

    public abstract JsonResult TryWrite(object value, out object? json);

    public abstract JsonResult TryRead(object json, out object? value);
}
