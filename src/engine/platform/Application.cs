namespace Engine;

/// <summary>The running program, and what it can ask of the system around it.</summary>
public static class Application
{
    public const int UsualFrameRate = 60;

    static Application() => World.OnReset(() =>
    {
        Quitting = null;
        QuitRequested = false;
        IsFocused = true;
        TargetFrameRate = UsualFrameRate;
        SleepTimeout = SleepTimeout.System;
    });

    /// <summary>Raised when the program ends, after every component has had its say.</summary>
    public static event Action? Quitting;

    /// <summary>"major.minor.patch", as the build sets it.</summary>
    public static string Version { get; } = typeof(Application).Assembly.GetName().Version!.ToString(3);

    /// <summary>The window ends the world after the frame in which this became true.</summary>
    public static bool QuitRequested { get; private set; }

    /// <summary>For whoever is made after the window lost the focus, and so was not told.</summary>
    public static bool IsFocused { get; internal set; } = true;

    /// <summary>The window draws no more frames a second than this.</summary>
    public static int TargetFrameRate { get; set; } = UsualFrameRate;

    public static SleepTimeout SleepTimeout { get; set; }

    public static Reachability Reachability => World.Doors.Device.Reachability;

    public static string Clipboard
    {
        get => World.Doors.Device.Clipboard;
        set => World.Doors.Device.Clipboard = value;
    }

    public static void Quit() => QuitRequested = true;

    /// <summary>Shows a web page. Anything else is refused, because the system's opener also starts programs.</summary>
    public static bool OpenLink(string? link)
    {
        if (Uri.TryCreate(link, UriKind.Absolute, out Uri? address) && address.Scheme is "http" or "https")
        {
            return World.Doors.Device.OpenLink(address);
        }

        Logger.Error($"[Application] Only http and https links are opened, not \"{link}\".");
        return false;
    }

    /// <summary>Listeners save, so one that fails must not keep the others from it.</summary>
    internal static void RaiseQuitting()
    {
        foreach (Action listener in Delegate.EnumerateInvocationList(Quitting))
        {
            Callbacks.Guard(null, listener, static call => call());
        }
    }
}
