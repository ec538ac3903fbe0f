using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Desktop;

/// <summary>
/// Tells whether a mouse button went down. Raylib only compares frames and so misses a tap on a touchpad that is over
/// within one. We listen in on its window library as well, or on Linux, where that is hidden, on its connection to X.
/// </summary>
internal sealed unsafe class MousePresses
{
    private const int GlfwPress = 1;
    private const int XButtonPress = 4;

    private static delegate* unmanaged[Cdecl]<nint, int, int, int, void> s_RaylibsListener;
    private static delegate* unmanaged[Cdecl]<nint, nint, byte*, int> s_XlibsReader;
    private static int s_Pressed;

    public MousePresses()
    {
        if (!ListenToGlfw() && OperatingSystem.IsLinux())
        {
            ListenToX();
        }
    }

    /// <summary>Whether the button went down since the last frame. To be asked once a frame.</summary>
    public bool Take(MouseButton button)
    {
        int bit = 1 << (int)button;
        bool pressed = (s_Pressed & bit) != 0 || s_RaylibsListener == null && s_XlibsReader == null && Raylib.IsMouseButtonPressed(button);
        s_Pressed &= ~bit;
        return pressed;
    }

    private static bool ListenToGlfw()
    {
        if (!Find(Raylib.NativeLibName, "glfwGetCurrentContext", out nint getWindow) || !Find(Raylib.NativeLibName, "glfwSetMouseButtonCallback", out nint setListener))
        {
            return false;
        }

        nint window = ((delegate* unmanaged[Cdecl]<nint>)getWindow)();
        delegate* unmanaged[Cdecl]<nint, int, int, int, void> listener = &OnGlfwButton;
        s_RaylibsListener = (delegate* unmanaged[Cdecl]<nint, int, int, int, void>)((delegate* unmanaged[Cdecl]<nint, void*, void*>)setListener)(window, listener);
        return true;
    }

    private static void ListenToX()
    {
        if ((Find("libGLX.so.0", "glXGetCurrentDisplay", out nint getDisplay) || Find("libGL.so.1", "glXGetCurrentDisplay", out getDisplay))
            && Find("libX11.so.6", "XESetWireToEvent", out nint setReader)
            && ((delegate* unmanaged[Cdecl]<nint>)getDisplay)() is not 0 and var display)
        {
            delegate* unmanaged[Cdecl]<nint, nint, byte*, int> reader = &OnXButton;
            s_XlibsReader = (delegate* unmanaged[Cdecl]<nint, nint, byte*, int>)((delegate* unmanaged[Cdecl]<nint, int, void*, void*>)setReader)(display, XButtonPress, reader);
        }
    }

    private static bool Find(string library, string name, out nint function)
    {
        function = 0;
        return NativeLibrary.TryLoad(library, typeof(Raylib).Assembly, null, out nint handle) && NativeLibrary.TryGetExport(handle, name, out function);
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void OnGlfwButton(nint window, int button, int action, int modifiers)
    {
        s_Pressed |= action == GlfwPress ? 1 << button : 0;
        s_RaylibsListener(window, button, action, modifiers);
    }

    // The second byte of a message is the button. Higher numbers are the wheel.
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static int OnXButton(nint display, nint parsed, byte* message)
    {
        s_Pressed |= message[1] switch
        {
            1 => 1 << (int)MouseButton.Left,
            2 => 1 << (int)MouseButton.Middle,
            3 => 1 << (int)MouseButton.Right,
            _ => 0,
        };
        return s_XlibsReader(display, parsed, message);
    }
}
