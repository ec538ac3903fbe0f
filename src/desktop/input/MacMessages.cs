/*
 * Replaces the three mouse-down methods of the window's content view with OnMouseDown, which notes
 * the press in MousePresses and then calls the method it displaced. The index in s_Selectors ties
 * everything together: it picks the displaced method and is also the MouseButton value. Listen
 * needs an existing window and may run only once, since a second run would store OnMouseDown as
 * its own predecessor and make it call itself without end.
 */
using System.Runtime.InteropServices;

namespace Desktop;

/// <summary>Listens in on the view to which macOS sends the window's clicks.</summary>
internal static unsafe class MacMessages
{
    private const string ObjectiveC = "/usr/lib/libobjc.A.dylib";
    private const int Middle = 2;

    // In the order of MouseButton. The last one also tells of further buttons.
    private static readonly nint[] s_Selectors = [Selector("mouseDown:"), Selector("rightMouseDown:"), Selector("otherMouseDown:")];
    private static readonly nint[] s_RaylibsMethods = new nint[s_Selectors.Length];

    public static bool Listen()
    {
        nint view = Send((nint)Raylib.GetWindowHandle(), Selector("contentView"));
        nint[] methods = [.. s_Selectors.Select(selector => class_getInstanceMethod(object_getClass(view), selector))];
        // All three are looked up before any is replaced, so a failure leaves the view as it was
        // and MousePresses falls back on raylib.
        if (methods.Contains(0))
        {
            return false;
        }

        delegate* unmanaged<nint, nint, nint, void> method = &OnMouseDown;
        for (int i = 0; i < methods.Length; i++)
        {
            // The call returns the implementation that was there before, which OnMouseDown needs
            // for passing the click on.
            s_RaylibsMethods[i] = method_setImplementation(methods[i], (nint)method);
        }

        return true;
    }

    [UnmanagedCallersOnly]
    private static void OnMouseDown(nint view, nint selector, nint click)
    {
        // The runtime gives one selector per name, so comparing the pointers is enough to tell the
        // three methods apart.
        int i = Array.IndexOf(s_Selectors, selector);
        // Left and right have methods of their own. For the third, the click is asked for its
        // number: 2 is noted as the middle button, while 3 is only passed on.
        if (i < Middle || Send(click, Selector("buttonNumber")) == Middle)
        {
            MousePresses.Note((MouseButton)i);
        }

        ((delegate* unmanaged<nint, nint, nint, void>)s_RaylibsMethods[i])(view, selector, click);
    }

    [DllImport(ObjectiveC, EntryPoint = "sel_registerName")]
    private static extern nint Selector(string name);

    [DllImport(ObjectiveC, EntryPoint = "objc_msgSend")]
    private static extern nint Send(nint receiver, nint selector);

    [DllImport(ObjectiveC)]
    private static extern nint object_getClass(nint instance);

    [DllImport(ObjectiveC)]
    private static extern nint class_getInstanceMethod(nint type, nint selector);

    [DllImport(ObjectiveC)]
    private static extern nint method_setImplementation(nint method, nint implementation);
}
