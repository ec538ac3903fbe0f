namespace Desktop;

/// <summary>
/// Tells whether a mouse button went down. Raylib only compares frames, and so misses a tap on a touchpad that is over within
/// one. Its window library knows better, but is hidden inside it, so each system is asked in its own way.
/// </summary>
internal static class MousePresses
{
    private static bool s_IsTold;
    private static int s_Pressed;
    private static int s_Waiting;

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
        if ((s_Waiting & bit) != 0)
        {
            s_Waiting &= ~bit;
            return true;
        }

        bool isNew = (s_Pressed & bit) != 0;
        s_Pressed &= ~bit;

        // X may tell of a press after raylib's last look at the button in this frame. What raylib does not see held waits for
        // the next frame: then it is held there, or it was a tap.
        if (isNew && !Raylib.IsMouseButtonDown(button))
        {
            s_Waiting |= bit;
            return false;
        }

        return isNew;
    }

    /// <summary>A system's own listener tells of a press.</summary>
    internal static void Note(MouseButton button) => s_Pressed |= 1 << (int)button;
}
