namespace Engine;

/// <summary>One line of the log and, where known, the object that it is about.</summary>
public readonly record struct LogEntry(LogLevel Level, string Message, EngineObject? Context)
{
    public bool IsError => Level >= LogLevel.Error;
}
