namespace Zimbler.Data;

/// <summary>A saved field that a reset leaves as it is.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class LastingAttribute : Attribute;
