namespace Engine;

/// <summary>A warning is text that could be read but may not mean what the reader takes it for.</summary>
public enum JsonOutcome
{
    Success,
    Warning,
    Error,
}
