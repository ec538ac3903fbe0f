namespace Zimbler.Foundation;

/// <summary>Marks a field that authors see but do not edit.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class ReadOnlyAttribute : Attribute;
