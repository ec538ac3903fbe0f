using System.Runtime.InteropServices;

namespace Desktop;

/// <summary>Reads what Windows tells our window, before raylib does.</summary>
internal static unsafe class WindowsMessages
{
    private const int WindowProcedure = -4;
    private const uint EndSession = 0x16;
    private const uint LeftButtonDown = 0x201;
    private const uint RightButtonDown = 0x204;
    private const uint MiddleButtonDown = 0x207;

    private static nint s_RaylibsProcedure;

    /// <summary>The player logs off or switches the computer off. Windows ends the program as soon as this returns.</summary>
    public static event Action? SessionEnding;

    public static bool Listen()
    {
        // A 32-bit Windows knows the next call by another name.
        if (!Environment.Is64BitProcess)
        {
            return false;
        }

        delegate* unmanaged<nint, uint, nint, nint, nint> procedure = &OnMessage;
        s_RaylibsProcedure = SetWindowLongPtrW((nint)Raylib.GetWindowHandle(), WindowProcedure, (nint)procedure);
        return s_RaylibsProcedure != 0;
    }

    [UnmanagedCallersOnly]
    private static nint OnMessage(nint window, uint message, nint first, nint second)
    {
        switch (message)
        {
            case LeftButtonDown:
                MousePresses.Note(MouseButton.Left);
                break;
            case RightButtonDown:
                MousePresses.Note(MouseButton.Right);
                break;
            case MiddleButtonDown:
                MousePresses.Note(MouseButton.Middle);
                break;
            case EndSession when first != 0:
                SessionEnding?.Invoke();
                break;
        }

        return CallWindowProcW(s_RaylibsProcedure, window, message, first, second);
    }

    [DllImport("user32.dll")]
    private static extern nint SetWindowLongPtrW(nint window, int index, nint value);

    [DllImport("user32.dll")]
    private static extern nint CallWindowProcW(nint procedure, nint window, uint message, nint first, nint second);
}
