using System.Reflection;
using Desktop;
using Tests;
using Zimbler;

namespace Benchmarks;

/// <summary>What a picture of each screen takes at low quality: walks the journeys of the tests, and draws each of their marks some times over.</summary>
internal static class ScreenPictures
{
    public const string Argument = "--screens";

    private const int Counted = 11;

    /// <summary>After so many the window keeps prints of what does not change.</summary>
    private const int Drawn = 90;

    public static void Measure(string[] filters)
    {
        using var window = new Window((1280, 720), paced: false);
        using var display = new Display();
        display.Scene.Smoothing = false;
        display.Attach();
        World.OnReset(display.Attach);
        Console.WriteLine("opened, ms  later, ms");
        foreach (Journey journey in Journeys.All.Where(journey => filters.Length == 0 || filters.Any(journey.Name.Contains)))
        {
            Journeys.DrawFrame = (world, mark) =>
            {
                world.Step(Camera.RenderAll);

                // The first one also makes what has come into view.
                double[] pictures = [.. Enumerable.Range(0, Drawn).Select(_ => LevelPictures.Picture(display).TotalMilliseconds).Skip(1)];
                Console.WriteLine($"{MedianOf(pictures[..Counted]),10:0.0}{MedianOf(pictures[^Counted..]),11:0.0}  {journey.Name}: {mark}");
            };
            Walk(journey);
        }
    }

    private static void Walk(Journey journey)
    {
        try
        {
            using var test = (IDisposable)Activator.CreateInstance(journey.Method.ReflectedType!)!;
            ((MemoryDevice)World.Doors.Device).MemoryMegabytes = 0;
            journey.Method.Invoke(test, journey.Arguments);
        }
        catch (TargetInvocationException exception)
        {
            Console.WriteLine($"{journey.Name} broke off: {exception.InnerException!.Message}");
        }
    }

    private static double MedianOf(double[] times) => times.Order().ElementAt(times.Length / 2);
}
