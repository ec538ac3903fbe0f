/*
 * Plays each level with a simulated player, stops at regular steps to time a picture, and prints
 * the median and the 95th percentile of those times. One window and one display serve all levels,
 * while each level gets a game of its own that the display is attached to.
 */
using System.Diagnostics;
using Desktop;
using Raylib_cs;
using Tests;
using static Zimbler.Player.PlayerController;

namespace Benchmarks;

/// <summary>What a picture of each level takes at low quality, all along the way. Without a graphics card that is nearly all of a frame.</summary>
internal static class LevelPictures
{
    public const string Argument = "--pictures";

    /// <summary>
    /// At 60 steps a second this is a picture for every third of a second of play.
    /// </summary>
    private const int Stride = 20;

    public static void Measure(string[] asked)
    {
        using var window = new Window((1280, 720), paced: false);
        using var display = new Display();
        Console.WriteLine($"{"level",-30}{"median, ms",12}{"of 100 only 5 take, ms",24}");
        foreach (string level in asked.Length > 0 ? asked : LevelCosts.Shipped())
        {
            double[] pictures = [.. Draw(level, display).Select(picture => picture.TotalMilliseconds).Order()];
            // The times are sorted, so of 40 pictures the median is at index 20 and the other
            // figure at index 38, with one slower picture above it.
            Console.WriteLine($"{level,-30}{pictures[pictures.Length / 2],12:0.0}{pictures[pictures.Length * 95 / 100],24:0.0}");
        }
    }

    private static List<TimeSpan> Draw(string level, Display display)
    {
        // With no memory reported, the game chooses low quality at its first boot.
        using var game = new HeadlessGame(level, LevelCosts.Content, new MemoryDevice { MemoryMegabytes = 0 });
        Screen.SetSize(1280, 720);
        display.Attach();
        Chance.Seed(0);
        game.StepUntil(() => HeadlessGame.HeroRuns);
        var player = new SimulatedPlayer();
        List<TimeSpan> pictures = [];
        while (PlayerController.Instance.PlayerState is not (eState.Finish or eState.Damaged))
        {
            for (int step = 0; step < Stride; step++)
            {
                player.Steer();
                game.Step();
            }

            // The first one also makes what has come into view.
            Picture(display);
            pictures.Add(Picture(display));
        }

        return pictures;
    }

    public static TimeSpan Picture(Display display)
    {
        long start = Stopwatch.GetTimestamp();
        Raylib.BeginDrawing();
        display.Draw();
        Raylib.EndDrawing();
        return Stopwatch.GetElapsedTime(start);
    }
}
