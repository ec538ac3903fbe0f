using System.Diagnostics;
using Zimbler;

namespace Benchmarks;

/// <summary>The whole game without a window, on its way into a level, stepped at 60 frames a second of its own clock.</summary>
internal class HeadlessGame : IDisposable
{
    private const int MostFrames = 10_000;

    private readonly ManualClock m_Clock = new();
    private readonly World m_World;

    public HeadlessGame(string level, IContentSource content, IDevice? device = null)
    {
        ZimblerGame.RegisterContentTypes();
        m_World = new World(new Doors { Clock = m_Clock, Content = content, Device = device ?? new MemoryDevice() });
        ZimblerGame.Start(level);
    }

    public static bool HeroRuns => PlayerController.Instance != null && PlayerController.Instance.GameRunning;

    public void Step()
    {
        m_Clock.Advance(1 / 60.0);
        m_World.Step();
    }

    /// <summary>Answers how long each of the frames took. The condition's own time is not counted.</summary>
    public List<TimeSpan> StepUntil(Func<bool> condition)
    {
        List<TimeSpan> frames = [];
        while (!condition())
        {
            long start = Stopwatch.GetTimestamp();
            Step();
            frames.Add(Stopwatch.GetElapsedTime(start));
            if (frames.Count > MostFrames)
            {
                throw new InvalidOperationException("The game does not get there.");
            }
        }

        return frames;
    }

    public void Dispose() => m_World.Dispose();
}
