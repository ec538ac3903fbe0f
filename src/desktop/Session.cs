using System.Runtime.InteropServices;
using Zimbler;
using Zimbler.DevTools;

namespace Desktop;

/// <summary>One run of the program: the window, the world behind it, and the loop that joins them.</summary>
public sealed class Session : IDisposable
{
    private const double FixedStepSeconds = 1.0 / 60;
    private const int MinimisedPauseMilliseconds = 50;
    private const int MostSecondsToClose = 4;

    // Ctrl+C, the system, and a terminal that is closed.
    private static readonly PosixSignal[] s_ClosingSignals = [PosixSignal.SIGINT, PosixSignal.SIGTERM, PosixSignal.SIGHUP];

    private readonly Options m_Options;
    private readonly LogFile m_Log;
    private readonly Window m_Window;
    private readonly World m_World;
    private readonly InputReader m_Input;
    private readonly Display m_Display = new();
    private readonly SoundRecorder? m_Recorder;
    private readonly FrameStats? m_Stats;
    private readonly ManualClock? m_HeldClock;
    private readonly PosixSignalRegistration[] m_Signals;
    private readonly ManualResetEventSlim m_Closed = new();
    private readonly Action m_Draw;
    private SoundOutput? m_Sound;

    // With a screenshot in mind nobody does.
    private bool m_AwaitsFirstPicture;
    private volatile bool m_Closing;
    private bool m_HasQuit;
    private bool m_Minimised;
    private int m_MomentsPassed;

    public Session(Options options, FolderContentSource content)
    {
        m_Options = options;
        m_Log = new LogFile(options.DataFolder);
        m_Signals = Array.ConvertAll(s_ClosingSignals, signal => PosixSignalRegistration.Create(signal, OnSignal));
        m_HeldClock = options.FixedStep ? new ManualClock() : null;
        m_Stats = options.Stats ? new FrameStats(m_Display.Scene) : null;
        m_Recorder = options.Record != null ? new SoundRecorder(options.Record) : null;

        // Opening the window and reading the first scene take about as long, so they happen side by side.
        var starting = Task.Run(() => StartWorld(content));
        m_Display.Scene.Smoothing = options.Smoothing;
        m_Window = new Window(options.Size, paced: options.Screenshot == null);
        m_Input = new InputReader(m_Window);
        m_World = starting.Result;
        WindowsMessages.SessionEnding += Quit;
        m_Draw = Draw;
        m_AwaitsFirstPicture = options.Screenshot == null;
        m_Display.Attach();
    }

    private bool MomentIsDue => m_MomentsPassed < m_Options.After.Length && Time.RealSeconds >= m_Options.After[m_MomentsPassed];

    /// <summary>Plays until the window is closed or the game quits.</summary>
    public void Run()
    {
        while (!m_Closing && !m_Window.CloseRequested && !Application.QuitRequested)
        {
            FollowWindow();
            if (m_Minimised)
            {
                m_Sound?.Hush();
                Thread.Sleep(MinimisedPauseMilliseconds);
                Raylib.PollInputEvents();
            }
            else
            {
                Frame();
            }

            if (m_Options.Witness)
            {
                Witness.AnswerQuestions();
            }
        }

        Quit();
    }

    public void Dispose()
    {
        WindowsMessages.SessionEnding -= Quit;
        m_Sound?.Dispose();
        m_Recorder?.Dispose();
        m_World.Dispose();
        m_Display.Dispose();
        m_Window.Dispose();
        Logger.Info("[Session] Closed.");
        m_Log.Dispose();
        m_Closed.Set();
        Array.ForEach(m_Signals, signal => signal.Dispose());
    }

    /// <summary>Runs before there is a window, and must not touch it.</summary>
    private World StartWorld(FolderContentSource content)
    {
        var world = new World(RealDoors(content));
        var (width, height) = m_Options.Size ?? Window.UsualSize;
        Screen.SetSize(width, height);
        ZimblerGame.RegisterContentTypes();
        Content.ReadAhead();
        if (m_Options.Dev)
        {
            DeveloperTools.SwitchOn();
        }

        DeveloperTools.Install();
        if (m_Options.Preview != null || m_Options.From != null)
        {
            Preview.Start(m_Options);
        }
        else if (m_Options.Scene != null)
        {
            Scenes.Load(m_Options.Scene);
        }
        else
        {
            ZimblerGame.Start(m_Options.Level);
        }

        world.Step();
        return world;
    }

    private Doors RealDoors(FolderContentSource content)
    {
        var dataFolder = new DiskDataFolder(m_Options.DataFolder);
        return new Doors
        {
            Clock = m_HeldClock ?? (IClock)new SystemClock(),
            Random = m_Options.FixedStep ? new SeededRandomSource(1) : SeededRandomSource.Unpredictable(),
            Content = content,
            DataFolder = dataFolder,
            LocalBundles = new DiskDataFolder(content.LocalBundlesFolder),
            Http = new SystemHttp(),

            // A screenshot must show the same moment every time, so its run waits for no other thread.
            Workshop = m_Options.Screenshot == null ? new Workshop() : null,
            Device = new SystemDevice(dataFolder) { ReadClipboard = Raylib.GetClipboardText_, WriteClipboard = Raylib.SetClipboardText },
        };
    }

    private void OnSignal(PosixSignalContext context)
    {
        // The first Ctrl+C closes the game with everything saved; a second one ends a game that hangs.
        context.Cancel = !m_Closing;
        m_Closing = true;

        // Windows ends a program whose terminal was closed as soon as this returns, or after five seconds.
        if (OperatingSystem.IsWindows() && context.Signal != PosixSignal.SIGINT)
        {
            m_Closed.Wait(TimeSpan.FromSeconds(MostSecondsToClose));
        }
    }

    private void Quit()
    {
        if (!m_HasQuit)
        {
            m_Closing = m_HasQuit = true;
            m_World.Quit();
        }
    }

    private void FollowWindow()
    {
        bool focused = m_Window.IsFocused;
        if (focused != Application.IsFocused)
        {
            if (!focused)
            {
                m_Input.ReleaseAll();
            }

            m_World.SetFocus(focused);
        }

        if (m_Minimised != m_Window.IsMinimised)
        {
            m_Minimised = !m_Minimised;
            m_World.SetPaused(m_Minimised);
        }

        if (!m_Minimised)
        {
            Screen.SetSize(m_Window.Width, m_Window.Height);
            m_Window.Pace(Application.TargetFrameRate);
        }
    }

    /// <summary>Reads the input, moves the world on by a frame and shows it.</summary>
    public void Frame()
    {
        m_Stats?.BeginFrame();
        m_HeldClock?.Advance(FixedStepSeconds);
        m_Input.Feed();

        // On the way to a screenshot nobody is looking.
        bool due = MomentIsDue;
        if (m_Options.Screenshot != null && !due)
        {
            m_World.Step();
            m_Recorder?.Follow();
            return;
        }

        Raylib.BeginDrawing();
        if (m_AwaitsFirstPicture)
        {
            m_World.Step(m_Draw);
        }
        else
        {
            m_World.StepToPicture(m_Draw);
        }

        m_Sound?.Follow();
        m_Recorder?.Follow();
        if (due)
        {
            PassMoment();
        }

        m_Stats?.EndFrame();
        Raylib.EndDrawing();

        // The first picture waits for none of these.
        if (m_AwaitsFirstPicture && !m_Closing)
        {
            m_AwaitsFirstPicture = false;
            if (Content.Load<Texture>("textures/icon") is { } icon)
            {
                m_Window.SetIcon(icon);
            }

            m_Sound = new SoundOutput();
            CodeWarmer.Start(typeof(World).Assembly, typeof(ZimblerGame).Assembly, typeof(Session).Assembly);
        }
    }

    private void Draw()
    {
        m_Stats?.BeginDrawing();
        m_Display.Draw();
    }

    private void PassMoment()
    {
        m_MomentsPassed++;
        if (m_Options.Screenshot is { } path)
        {
            m_Window.SavePicture(m_Options.After.Length == 1 ? path : $"{Path.ChangeExtension(path, null)}-{m_MomentsPassed}.png");
        }

        m_Closing |= m_MomentsPassed == m_Options.After.Length;
    }
}
