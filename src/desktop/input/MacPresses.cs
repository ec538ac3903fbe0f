using System.Runtime.InteropServices;

namespace Desktop;

/// <summary>
/// macOS counts the presses of each button, for all programs together. What it has counted over our window and raylib has
/// not reported a few frames later was a tap that raylib missed.
/// </summary>
internal static class MacPresses
{
    private const int ThisSession = 0;
    private const int FramesForRaylib = 3;

    // In the order of MouseButton: left, right, middle.
    private static readonly uint[] s_DownEvents = [1, 3, 25];
    private static readonly uint[] s_Counted = new uint[3];
    private static readonly int[] s_FramesLeft = new int[3];

    public static void CountFromNow()
    {
        for (int i = 0; i < s_DownEvents.Length; i++)
        {
            s_Counted[i] = CGEventSourceCounterForEventType(ThisSession, s_DownEvents[i]);
        }
    }

    /// <summary>Whether the button went down, as far as anybody knows.</summary>
    /// <param name="button">The button that is asked for, once a frame.</param>
    /// <param name="reported">Whether raylib has just reported a press of it.</param>
    public static bool Take(MouseButton button, bool reported)
    {
        int i = (int)button;
        uint count = CGEventSourceCounterForEventType(ThisSession, s_DownEvents[i]);
        if (count != s_Counted[i])
        {
            s_Counted[i] = count;
            s_FramesLeft[i] = Raylib.IsWindowFocused() && IsOverWindow() ? FramesForRaylib : 0;
        }

        if (reported)
        {
            s_FramesLeft[i] = 0;
            return true;
        }

        return s_FramesLeft[i] > 0 && --s_FramesLeft[i] == 0;
    }

    /// <summary>Raylib's own answer is no until the pointer has come in from outside, and the window usually opens below it.</summary>
    private static bool IsOverWindow() =>
        Raylib.CheckCollisionPointRec(Raylib.GetMousePosition(), new Rectangle(0, 0, Raylib.GetScreenWidth(), Raylib.GetScreenHeight()));

    [DllImport("/System/Library/Frameworks/CoreGraphics.framework/CoreGraphics")]
    private static extern uint CGEventSourceCounterForEventType(int state, uint type);
}
