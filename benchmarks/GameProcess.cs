using System.Diagnostics;

namespace Benchmarks;

/// <summary>The game as "./play" starts it, from the folder that it was built into.</summary>
internal static class GameProcess
{
    private static readonly string s_Program =
        Path.GetFullPath(Path.Combine(AppContext.BaseDirectory, "..", "..", "Desktop", "release", "Zimbler.dll"));

    public static Process Start(string dataFolder, params string[] arguments) =>
        Process.Start("dotnet", [s_Program, "--size", "1280x720", "--no-smoothing", "--data", dataFolder, .. arguments]);

    /// <summary>Waits for a program that closes by itself.</summary>
    public static void ToItsEnd(Process program)
    {
        using (program)
        {
            program.WaitForExit();
            if (program.ExitCode != 0)
            {
                throw new InvalidOperationException($"The program ended with code {program.ExitCode}.");
            }
        }
    }
}
