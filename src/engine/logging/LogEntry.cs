namespace Engine;

/// <summary>One line of the log and, where known, the object that it is about. An exception's stack is also part of its message.</summary>
public readonly record struct LogEntry(LogLevel Level, string Message, EngineObject? Context, string Stack = "")
{
    public bool IsError => Level >= LogLevel.Error;
}
