using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Desktop;

/// <summary>Collects raylib's warnings while it lives: they are the only way to learn why a shader did not compile.</summary>
internal sealed unsafe class RaylibComplaints : IDisposable
{
    private static readonly List<string> s_Lines = [];

    public RaylibComplaints()
    {
        s_Lines.Clear();
        Raylib.SetTraceLogCallback(&OnLine);
        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
    }

    /// <summary>The first line that names an error.</summary>
    public string Summary => s_Lines.Find(line => line.Contains("error", StringComparison.OrdinalIgnoreCase)) ?? "it does not compile.";

    public void Dispose()
    {
        Raylib.SetTraceLogLevel(TraceLogLevel.Error);
        Raylib.SetTraceLogCallback(null);
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void OnLine(int level, sbyte* format, sbyte* arguments) =>
        s_Lines.AddRange(Logging.GetLogMessage((nint)format, (nint)arguments).Split('\n'));
}
