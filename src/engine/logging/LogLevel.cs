/*
 * Ranks entries by severity; LogEntry.IsError relies on the order, counting Error and everything
 * after it.
 */
namespace Engine;

public enum LogLevel
{
    Information,
    Warning,
    Error,
    Assertion,
    Exception,
}
