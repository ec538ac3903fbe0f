using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Desktop;

/// <summary>Passes raylib's warnings on while it lives: they are the only way to learn why a window or a shader failed.</summary>
internal sealed unsafe class RaylibWarnings : IDisposable
{
    private static Action<string>? s_Listener;

    public RaylibWarnings(Action<string> listener)
    {
        s_Listener = listener;
        Raylib.SetTraceLogCallback(&OnWarning);
        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
    }

    public void Dispose()
    {
        // Problems that matter are told by the code that meets them, in one line and with the file's name.
        Raylib.SetTraceLogLevel(TraceLogLevel.Error);
        Raylib.SetTraceLogCallback(null);
        s_Listener = null;
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void OnWarning(int level, sbyte* format, sbyte* arguments) =>
        s_Listener?.Invoke(Logging.GetLogMessage((nint)format, (nint)arguments));
}
