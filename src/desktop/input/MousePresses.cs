using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Desktop;

/// <summary>
/// Tells whether a mouse button went down. Raylib only compares frames and so misses a tap on a touchpad that is over
/// within one; where its window library can be reached, we listen to that as well.
/// </summary>
internal sealed unsafe class MousePresses
{
    private const int Press = 1;

    private static delegate* unmanaged[Cdecl]<nint, int, int, int, void> s_RaylibsListener;
    private static int s_Pressed;

    public MousePresses()
    {
        if (NativeLibrary.TryLoad(Raylib.NativeLibName, typeof(Raylib).Assembly, null, out nint library)
            && NativeLibrary.TryGetExport(library, "glfwGetCurrentContext", out nint getWindow)
            && NativeLibrary.TryGetExport(library, "glfwSetMouseButtonCallback", out nint setListener))
        {
            nint window = ((delegate* unmanaged[Cdecl]<nint>)getWindow)();
            delegate* unmanaged[Cdecl]<nint, int, int, int, void> listener = &OnButton;
            s_RaylibsListener = (delegate* unmanaged[Cdecl]<nint, int, int, int, void>)
                ((delegate* unmanaged[Cdecl]<nint, void*, void*>)setListener)(window, listener);
        }
    }

    /// <summary>Whether the button went down since the last frame. To be asked once a frame.</summary>
    public bool Take(MouseButton button)
    {
        int bit = 1 << (int)button;
        bool pressed = (s_Pressed & bit) != 0 || Raylib.IsMouseButtonPressed(button);
        s_Pressed &= ~bit;
        return pressed;
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void OnButton(nint window, int button, int action, int modifiers)
    {
        s_Pressed |= action == Press ? 1 << button : 0;
        s_RaylibsListener(window, button, action, modifiers);
    }
}
