namespace Zimbler.Data;

/// <summary>A problem found on an authored scene object or asset.</summary>
public sealed class ValidationException(string message, EngineObject? source = null, Exception? inner = null)
    : Exception(message, inner)
{
    public EngineObject? sourceObject { get; set; } = source;

    public ValidationException? innerValidationException => InnerException as ValidationException;
}
