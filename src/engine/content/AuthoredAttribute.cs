namespace Engine;

/// <summary>Content fills this field or property, and a copy takes it over. Public fields need no mark.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class AuthoredAttribute : Attribute;
