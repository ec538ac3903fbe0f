namespace Engine;

/// <summary>The label written as "$version" with every object of the type. Text with another label is not read.</summary>
[AttributeUsage(AttributeTargets.Class | AttributeTargets.Struct, Inherited = false)]
public sealed class JsonVersionAttribute(string label) : Attribute
{
    public string Label => label;
}
