namespace Zimbler.Foundation;

/// <summary>Marks an integer field that holds a fixed-point number.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class FxMathFloat : Attribute;
