namespace Engine;

/// <summary>One line of a configurable event. Without an argument of its own it passes on the value that is raised.</summary>
internal sealed record ConfiguredCall(Component Target, CallableMethod Method, object? Argument);
