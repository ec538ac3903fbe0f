using System.Collections.Concurrent;
using System.Diagnostics;

namespace Engine;

/// <summary>Everything that exists, and the frame that moves it. Worlds follow each other; there are never two at once.</summary>
public sealed class World : IDisposable
{
    private const int MostStepsToPicture = 8;

    private static readonly TimeSpan s_TimeForMoreSteps = TimeSpan.FromMilliseconds(8);
    private static readonly List<Action> s_Resets = [];
    private static readonly ConcurrentQueue<Action> s_Posted = new();
    private static bool s_SkipsPicture;

    public World(Doors doors)
    {
        if (Current != null)
        {
            throw new InvalidOperationException("The last world has not ended yet.");
        }

        Reset(doors);
        Current = this;
    }

    /// <summary>Raised in every frame after the late callbacks, with or without a window.</summary>
    public static event Action? BeforeDrawing;

    public static World? Current { get; private set; }

    public static Doors Doors { get; private set; } = new();

    /// <summary>Registers how a piece of static state returns to its beginning between two worlds.</summary>
    public static void OnReset(Action reset) => s_Resets.Add(reset);

    /// <summary>Delivers an answer on the main thread, just before the routines resume. Any thread may call this.</summary>
    public static void Post(Action answer) => s_Posted.Enqueue(answer);

    /// <summary>
    /// Has no picture drawn of this step, and the next one follow at once. A load is a chain of short steps, none of which shows,
    /// and each would else wait for the screen.
    /// </summary>
    public static void SkipPicture() => s_SkipsPicture = true;

    /// <summary>One frame, as long as the clock says.</summary>
    public void Step(Action? draw = null) => Step(draw, mayGoOn: false);

    /// <summary>For a window: the steps that need no picture, and the one that it shows.</summary>
    public void StepToPicture(Action draw)
    {
        long start = Stopwatch.GetTimestamp();
        for (int steps = 1; Step(draw, mayGoOn: steps < MostStepsToPicture && Stopwatch.GetElapsedTime(start) < s_TimeForMoreSteps); steps++)
        {
        }
    }

    public void SetFocus(bool focused)
    {
        Application.IsFocused = focused;
        Callbacks.TellAll(focused ? Callback.FocusGained : Callback.FocusLost);
    }

    /// <summary>Paused means that the window is minimised.</summary>
    public void SetPaused(bool paused) => Callbacks.TellAll(paused ? Callback.Paused : Callback.Resumed);

    /// <summary>Gives every component its last chance to save. The world still has to be disposed, if the system leaves time for that.</summary>
    public void Quit()
    {
        Callbacks.TellAll(Callback.Quit);
        Application.RaiseQuitting();
        PreferenceStore.SaveAll();
    }

    public void Dispose()
    {
        if (Current == this)
        {
            Scenes.DestroyEverything();
            Reset(new Doors());
            Current = null;
        }
    }

    /// <summary>Answers whether another step is to follow before there is a picture.</summary>
    private static bool Step(Action? draw, bool mayGoOn)
    {
        s_SkipsPicture = false;
        Time.BeginFrame();

        // Before the input, or a sound that a click starts would lose its first frame.
        Audio.Step();
        Input.BeginFrame();

        while (Time.NextFixedStep())
        {
            Callbacks.FixedStep();
        }

        Body.MoveAll();
        Scenes.ActivateReadyScenes();

        Callbacks.Start();
        Callbacks.Frame();

        DeliverAnswers();
        DelayedCalls.RunDue();
        Routines.Resume();

        Animated.StepAll();

        Callbacks.LateFrame();

        Callbacks.Guard(null, BeforeDrawing, static listeners => listeners?.Invoke());
        bool goesOn = mayGoOn && (s_SkipsPicture || Doors.Workshop?.Pace == WorkshopPace.Waits);
        if (!goesOn)
        {
            draw?.Invoke();
        }

        Routines.ResumeAtEndOfFrame();
        Scenes.DestroyUnloadedScenes();
        Graveyard.Empty();
        return goesOn;
    }

    private static void Reset(Doors doors)
    {
        // A reset may touch a class for the first time, which then adds its own.
        for (int i = 0; i < s_Resets.Count; i++)
        {
            s_Resets[i]();
        }

        s_Posted.Clear();
        BeforeDrawing = null;
        s_SkipsPicture = false;
        Doors = doors;
        Time.Restart();
    }

    private static void DeliverAnswers()
    {
        for (int waiting = s_Posted.Count; waiting > 0 && s_Posted.TryDequeue(out Action? answer); waiting--)
        {
            Callbacks.Guard(null, answer, static deliver => deliver());
        }
    }
}
