namespace Engine;

/// <summary>Marks an authored text as the name of a message: loading checks that some component could hear it.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class MessageNameAttribute : Attribute;
