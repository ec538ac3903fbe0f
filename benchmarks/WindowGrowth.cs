using System.Diagnostics;
using Desktop;
using Raylib_cs;
using Tests;

namespace Benchmarks;

/// <summary>
/// Goes round between ship, map, level and summary in a real window, and tells now and then what the program holds.
/// Scene objects and listeners are counted by a test, which needs no window.
/// </summary>
internal sealed class WindowGrowth : ShipTest
{
    public const string Argument = "--growth";

    private const int Rounds = 50;
    private const int RoundsBetweenReports = 5;

    /// <summary>Drawing takes longest, and what is shown at all is shown for a while.</summary>
    private const int FramesBetweenPictures = 5;

    private readonly Display m_Display;
    private int m_Frames;

    private WindowGrowth(Display display)
    {
        m_Display = display;
        Stepped += DrawNowAndThen;
    }

    public static void Measure()
    {
        using var window = new Window((1280, 720), paced: false);
        using var display = new Display();
        display.Attach();
        World.OnReset(display.Attach);
        using var game = new WindowGrowth(display);
        game.Play();
    }

    private void Play()
    {
        Files.Write($"levels/{FirstLevelScene}.course", """
            * run day-sounds meadows
            StartLine
            Wide coins
            Checkpoint
            Wide set
            Small 4
            Trampoline
            Finish
            """);
        Player.FramesPerSecond = 15f;
        Board(Save.Finished, () => MarkPlayed(4));
        Console.WriteLine($"{"rounds",6}{"managed, MB",13}{"meshes",8}{"textures",10}{"resident, MB",14}");
        for (int round = 1; round <= Rounds; round++)
        {
            Player.GoDown();
            Player.PlayToFinish();
            Player.LeaveSummary();
            Player.WaitUntil(() => Hub != null && IsFree);

            // The life grows back.
            Clock.Advance(3600);
            Player.Wait(1f);
            if (round % RoundsBetweenReports == 0)
            {
                Report(round);
            }
        }
    }

    private void Report(int round)
    {
        double managed = GC.GetTotalMemory(forceFullCollection: true) / 1e6;
        using var process = Process.GetCurrentProcess();
        Console.WriteLine($"{round,6}{managed,13:F1}{m_Display.Scene.Meshes,8}{m_Display.Scene.Textures,10}{process.WorkingSet64 / 1e6,14:F0}");
    }

    private void DrawNowAndThen()
    {
        if (++m_Frames % FramesBetweenPictures == 0)
        {
            Raylib.BeginDrawing();
            m_Display.Draw();
            Raylib.EndDrawing();
        }
    }
}
