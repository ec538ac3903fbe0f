/*
 * Times the game's start as a process of its own, up to the moment its log holds the loading
 * service's closing message. The setup leaves a save in a temporary folder by stepping a world in
 * this process, then lets the real program run once to its end on that folder. Each iteration
 * starts the program there and polls the log. The cleanup after it deletes the log, or the next
 * run would find the old message at once.
 */
using System.Diagnostics;
using BenchmarkDotNet.Attributes;
using Zimbler;

namespace Benchmarks;

/// <summary>A returning player's way from starting the process until the loading screen is gone. Needs a display.</summary>
public class BootBenchmarks
{
    private DirectoryInfo m_Data = null!;
    private Process m_Game = null!;

    private string LogFile => Path.Combine(m_Data.FullName, "log.txt");

    [GlobalSetup]
    public void HavePlayedBefore()
    {
        m_Data = Directory.CreateTempSubdirectory("zimbler-");
        var clock = new ManualClock();
        using var world = new World(
            new Doors { Clock = clock, Content = FolderContentSource.NearProgram(), DataFolder = new DiskDataFolder(m_Data.FullName) });
        ZimblerGame.Start();
        while (GameController.Instance == null)
        {
            clock.Advance(1 / 60.0);
            world.Step();
        }

        GameProgress.Instance.HasPlayedFirstLevel = true;
        world.Quit();
        world.Dispose();

        // He has also closed the game before, which leaves a note of the code that its start needs.
        GameProcess.ToItsEnd(GameProcess.Start(m_Data.FullName, "--after", "6"));
        System.IO.File.Delete(LogFile);
    }

    [Benchmark]
    public void UntilTheLoadingScreenIsGone()
    {
        m_Game = GameProcess.Start(m_Data.FullName);
        while (!HasLogged(InitialLoadingService.FinishedMessage))
        {
            // The wait is also the pause between two looks at the log. It ends early if the game
            // exits, so that a crash does not leave this loop waiting forever.
            if (m_Game.WaitForExit(milliseconds: 5))
            {
                throw new InvalidOperationException($"The program ended with code {m_Game.ExitCode}.");
            }
        }
    }

    [IterationCleanup]
    public void Close()
    {
        m_Game.Kill();
        m_Game.WaitForExit();
        m_Game.Dispose();
        System.IO.File.Delete(LogFile);
    }

    [GlobalCleanup]
    public void End() => m_Data.Delete(recursive: true);

    private bool HasLogged(string text)
    {
        // The game still has the log open for writing, so reading must share both ways. Before the
        // file exists the reader is null, which counts as not logged.
        using var log = System.IO.File.Exists(LogFile) ? new StreamReader(new FileStream(LogFile, FileMode.Open, FileAccess.Read, FileShare.ReadWrite)) : null;
        return log?.ReadToEnd().Contains(text) == true;
    }
}
