namespace Desktop;

/// <summary>
/// Tells whether a mouse button went down. Raylib only compares frames, and so misses a tap on a touchpad that is over within
/// one. Its window library knows better, but is hidden inside it, so each system is asked in its own way.
/// </summary>
internal static class MousePresses
{
    private static bool s_IsTold;
    private static int s_Pressed;
    private static int s_Waited;

    /// <summary>To be called once there is a window.</summary>
    public static void Listen()
    {
        s_IsTold = OperatingSystem.IsWindows() ? WindowsMessages.Listen()
            : OperatingSystem.IsMacOS() ? MacMessages.Listen()
            : XMessages.Listen();
    }

    /// <summary>Whether the button went down since the last frame. To be asked once a frame.</summary>
    public static bool Take(MouseButton button)
    {
        if (!s_IsTold)
        {
            return Raylib.IsMouseButtonPressed(button);
        }

        int bit = 1 << (int)button;
        if ((s_Pressed & bit) == 0)
        {
            return false;
        }

        // X may tell of a press after raylib's last look at the button in this frame. What raylib does not see held waits for
        // the next frame: then it is held there, or it was a tap.
        if (!Raylib.IsMouseButtonDown(button) && (s_Waited & bit) == 0)
        {
            s_Waited |= bit;
            return false;
        }

        s_Pressed &= ~bit;
        s_Waited &= ~bit;
        return true;
    }

    /// <summary>A system's own listener tells of a press.</summary>
    internal static void Note(MouseButton button) => s_Pressed |= 1 << (int)button;
}
