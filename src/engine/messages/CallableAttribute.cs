namespace Engine;

/// <summary>Lets messages, delayed calls and events in content call this method by its name. It takes one argument or none.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class CallableAttribute : Attribute;
