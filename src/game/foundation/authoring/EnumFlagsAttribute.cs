namespace Zimbler.Foundation;

/// <summary>Names the enumeration whose values are the flags of a field.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class EnumFlagsAttribute(Type type) : Attribute
{
    public readonly Type propType = type;
}
