namespace Zimbler.Data;

/// <summary>Marks a field as saved. Fields are stored in declaration order without names, so never reorder or remove one.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class SavedAttribute : Attribute;
