namespace Engine;

/// <summary>The key of a field in JSON, where it is not the field's name.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class JsonKeyAttribute(string key) : Attribute
{
    public string Key => key;
}
