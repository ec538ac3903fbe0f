namespace Zimbler.Presentation;

/// <summary>A look never travels in JSON: it is written as an empty text and read back as none.</summary>
public sealed class StandardShaderSettingsConverter : JsonValueConverter
{
    public override Type ModelType => typeof(StandardShaderSettings);

    public override object CreateValue() => new StandardShaderSettings();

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
