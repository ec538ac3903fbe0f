namespace Zimbler.DevTools;

/// <summary>Shortcuts for checks and log lines.</summary>
public static class DebugUtil
{
    /// <summary>While it is off, the assertions that come with a message are silent.</summary>
    public static bool enabled => false;

    /// <summary>Stops an operation that rests on wrongly authored data.</summary>
    public static void Assert(bool condition)
    {
        if (!condition)
        {
            Logger.Error($"Assert Failed: {condition}");
            throw new InvalidOperationException("An assertion has failed.");
        }
    }

    public static void Assert(bool condition, Exception exception, EngineObject? context = null)
    {
        if (!condition)
        {
            Logger.Error("Assert Failed: " + exception.Message, context);
            throw exception;
        }
    }

    public static void Assert(bool condition, string message, EngineObject? context = null) => AssertLog(condition || !enabled, message, context);

    /// <summary>For a scene object or a component.</summary>
    public static void Assert(EngineObject owner, bool condition, string message, EngineObject? context = null) => Assert(condition, message, context ?? owner);

    public static void AssertLog(bool condition, string message, EngineObject? context = null)
    {
        if (!condition)
        {
            Logger.Error("AssertLog Failed: " + message, context);
        }
    }

    public static void Log(string message, EngineObject? context = null) => Logger.Info(message, context);

    public static void LogWarning(string message, EngineObject? context = null) => Logger.Warning(message, context);

    public static void LogError(string message, EngineObject? context = null) => Logger.Error(message, context);

    public static void Todo(string message) => Logger.Warning("TODO " + message);
}
