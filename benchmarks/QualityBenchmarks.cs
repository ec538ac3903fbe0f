using BenchmarkDotNet.Attributes;
using Desktop;
using Raylib_cs;
using Tests;
using Zimbler;

namespace Benchmarks;

/// <summary>A drawn frame of the first level at 1280 x 720, over the same stretch at each quality. Needs a display.</summary>
[WarmupCount(1)]
[IterationCount(3)]
public class QualityBenchmarks
{
    private const int Frames = 20;

    /// <summary>Only every so many frames are drawn, so that the few which are show a good part of the level.</summary>
    private const int Stride = 30;

    private static readonly (int Width, int Height) s_Size = (1280, 720);

    private Window m_Window = null!;
    private Display m_Display = null!;
    private ManualClock m_Clock = null!;
    private World m_World = null!;
    private SimulatedPlayer m_Player = null!;

    [GlobalSetup]
    public void Open()
    {
        ZimblerGame.RegisterContentTypes();
        (m_Window, m_Display) = (new Window(s_Size, paced: false), new Display());
    }

    [GlobalCleanup]
    public void Close()
    {
        m_Display.Dispose();
        m_Window.Dispose();
    }

    [IterationSetup(Target = nameof(High))]
    public void StartHigh() => Start(Quality.High);

    [IterationSetup(Target = nameof(HighWithoutEffects))]
    public void StartHighWithoutEffects()
    {
        Start(Quality.High);
        MainCamera.Instance.GetComponent<QzSobelOutline>()!.Enabled = false;
        MainCamera.Instance.GetComponentInChildren<AoCamera>()!.SceneObject.SetActive(false);
    }

    [IterationSetup(Target = nameof(Medium))]
    public void StartMedium() => Start(Quality.Medium);

    [IterationSetup(Target = nameof(Low))]
    public void StartLow() => Start(Quality.Low);

    [IterationCleanup]
    public void End() => m_World.Dispose();

    [Benchmark(Baseline = true, OperationsPerInvoke = Frames)]
    public void High() => Play(Frames);

    [Benchmark(OperationsPerInvoke = Frames)]
    public void HighWithoutEffects() => Play(Frames);

    [Benchmark(OperationsPerInvoke = Frames)]
    public void Medium() => Play(Frames);

    [Benchmark(OperationsPerInvoke = Frames)]
    public void Low() => Play(Frames);

    private void Start(int quality)
    {
        // A first boot chooses the quality by the memory, before the level and its small plants are made.
        int[] megabytes = [0, Settings.MIN_MEMORY_SIZE_MEDIUM + 1, Settings.MIN_MEMORY_SIZE_HIGH + 1];
        var device = new MemoryDevice { MemoryMegabytes = megabytes[quality] };
        (m_Clock, m_Player) = (new ManualClock(), new SimulatedPlayer { Collects = false });
        m_World = new World(new Doors { Clock = m_Clock, Content = FolderContentSource.NearProgram(), Device = device });
        Screen.SetSize(s_Size.Width, s_Size.Height);
        m_Display.Attach();
        ZimblerGame.Start("solarsystem01-world1-level0");
        while (PlayerController.Instance == null || !PlayerController.Instance.GameRunning)
        {
            Step();
        }

        // The first picture sends shaders and meshes to the card.
        Play(1);
        if (Quality.Level != quality)
        {
            throw new InvalidOperationException($"The game runs at {Quality.Names[Quality.Level]}.");
        }
    }

    private void Play(int frames)
    {
        for (int frame = 0; frame < frames; frame++)
        {
            for (int step = 0; step < Stride; step++)
            {
                m_Player.Steer();
                Step();
            }

            Raylib.BeginDrawing();
            m_Display.Draw();
            Raylib.EndDrawing();
        }
    }

    private void Step()
    {
        m_Clock.Advance(1 / 60.0);
        m_World.Step();
    }
}
