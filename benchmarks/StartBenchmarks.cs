using System.Diagnostics;
using BenchmarkDotNet.Attributes;
using Raylib_cs;

namespace Benchmarks;

/// <summary>From starting the process to its first picture, beside an empty window of the same library. Needs a display.</summary>
public class StartBenchmarks
{
    /// <summary>Given as the only argument, it makes the benchmark program the empty window.</summary>
    public const string EmptyWindowArgument = "--empty-window";

    private readonly string m_DataFolder = Path.Combine(Path.GetTempPath(), "zimbler-start-benchmark");

    public static void ShowEmptyWindow()
    {
        Raylib.SetTraceLogLevel(TraceLogLevel.Error);
        Raylib.InitWindow(1280, 720, "Empty");
        Raylib.BeginDrawing();
        Raylib.ClearBackground(Color.Black);
        Raylib.EndDrawing();
        Raylib.CloseWindow();
    }

    [Benchmark(Baseline = true)]
    public void EmptyWindow() => GameProcess.ToItsEnd(Process.Start("dotnet", [typeof(StartBenchmarks).Assembly.Location, EmptyWindowArgument]));

    [Benchmark]
    public void Game() => GameProcess.ToItsEnd(GameProcess.Start(m_DataFolder, "--after", "0"));
}
