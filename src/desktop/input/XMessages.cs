/*
 * Puts OnButtonPress in place of the function with which Xlib turns a button message from the
 * server into an event. It notes the button in MousePresses and hands the message to the displaced
 * function. Listen needs a window whose GLX context is current on the calling thread, and may run
 * only once, or the reader would end up calling itself.
 */
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Desktop;

/// <summary>Listens in on raylib's connection to X.</summary>
internal static unsafe class XMessages
{
    private const int ButtonPress = 4;

    private static delegate* unmanaged[Cdecl]<nint, nint, byte*, int> s_XlibsReader;

    public static bool Listen()
    {
        // The display is the one current in GLX, so no handle from raylib is needed. If a library,
        // a function or the display is missing, nothing is replaced and the result is false, which
        // makes MousePresses ask raylib instead.
        if ((Find("libGLX.so.0", "glXGetCurrentDisplay", out nint getDisplay) || Find("libGL.so.1", "glXGetCurrentDisplay", out getDisplay))
            && Find("libX11.so.6", "XESetWireToEvent", out nint setReader)
            && ((delegate* unmanaged[Cdecl]<nint>)getDisplay)() is not 0 and var display)
        {
            delegate* unmanaged[Cdecl]<nint, nint, byte*, int> reader = &OnButtonPress;
            s_XlibsReader = (delegate* unmanaged[Cdecl]<nint, nint, byte*, int>)((delegate* unmanaged[Cdecl]<nint, int, void*, void*>)setReader)(display, ButtonPress, reader);
        }

        return s_XlibsReader != null;
    }

    private static bool Find(string library, string name, out nint function)
    {
        // Set first because a library that fails to load skips the second call. A loaded library
        // is not freed, so the function pointer stays valid.
        function = 0;
        return NativeLibrary.TryLoad(library, typeof(Raylib).Assembly, null, out nint handle) && NativeLibrary.TryGetExport(handle, name, out function);
    }

    // The second byte of a message is the button. Higher numbers are the wheel.
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static int OnButtonPress(nint display, nint parsed, byte* message)
    {
        if (message[1] is >= 1 and <= 3 and var button)
        {
            // X numbers the middle button 2 and the right one 3, while MouseButton has right
            // before middle.
            MousePresses.Note(button switch
            {
                1 => MouseButton.Left,
                2 => MouseButton.Middle,
                _ => MouseButton.Right,
            });
        }

        // The displaced reader fills in the parsed event, and its result is Xlib's answer, so
        // raylib still gets its click.
        return s_XlibsReader(display, parsed, message);
    }
}
