namespace Zimbler.Data;

/// <summary>Has <see cref="DataValidator"/> run the <see cref="IValidatable.Validate"/> of the value, or of each element.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class ValidateAttribute : Attribute;
