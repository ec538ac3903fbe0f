/*
 * Builds a LogEntry from each call and hands it to the listeners of Logged, on the caller's thread
 * and before the call returns. With no listener the entry is dropped. The Once methods pass
 * through WriteOnce, which uses s_Told to let a message through only the first time until the set
 * is cleared.
 */
namespace Engine;

/// <summary>The log. It writes nowhere by itself: whoever runs the world listens to <see cref="Logged"/>.</summary>
public static class Logger
{
    /// <summary>
    /// Holds the message alone, without level or context: after WarningOnce("x"), ErrorOnce("x")
    /// stays silent, even for another object.
    /// </summary>
    private static readonly HashSet<string> s_Told = [];

    static Logger() => World.OnReset(s_Told.Clear);

    public static event Action<LogEntry>? Logged;

    public static string CallStack => Environment.StackTrace;

    public static void Info(string message, EngineObject? context = null) => Write(LogLevel.Information, message, context);

    public static void Warning(string message, EngineObject? context = null) => Write(LogLevel.Warning, message, context);

    public static void Error(string message, EngineObject? context = null) => Write(LogLevel.Error, message, context);

    public static void WarningOnce(string message, EngineObject? context = null) => WriteOnce(LogLevel.Warning, message, context);

    public static void ErrorOnce(string message, EngineObject? context = null) => WriteOnce(LogLevel.Error, message, context);

    /// <summary>
    /// Bypasses Write because it also fills in the stack, which is null for an exception that was
    /// never thrown and then becomes an empty text.
    /// </summary>
    public static void Exception(Exception exception, EngineObject? context = null) => Logged?.Invoke(
        new LogEntry(LogLevel.Exception, $"[{context?.GetType().Name ?? nameof(World)}] {exception}", context, exception.StackTrace ?? ""));

    /// <summary>
    /// A failed condition is only logged; nothing is thrown, so the caller carries on.
    /// </summary>
    public static void Assert(bool condition, string message, EngineObject? context = null)
    {
        if (!condition)
        {
            Write(LogLevel.Assertion, message, context);
        }
    }

    private static void WriteOnce(LogLevel level, string message, EngineObject? context)
    {
        if (s_Told.Add(message))
        {
            Write(level, message, context);
        }
    }

    private static void Write(LogLevel level, string message, EngineObject? context) => Logged?.Invoke(new LogEntry(level, message, context));
}
