namespace Zimbler.Foundation;

/// <summary>Marks an enumeration field that is edited as a bit mask.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class EnumMask : Attribute;
