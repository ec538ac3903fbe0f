using System.Runtime.InteropServices;

namespace Desktop;

/// <summary>
/// Without a graphics card the driver takes several megabytes for each frame and frees them at its end. The C library of most Linux
/// systems hands those back at once, and fetching them anew costs up to half of a frame. This has it keep a little more.
/// </summary>
internal static unsafe class NativeHeap
{
    private const int TrimThreshold = -1;
    private const int MapThreshold = -3;
    private const int Megabyte = 1 << 20;

    public static void KeepFreedMemory()
    {
        if (OperatingSystem.IsLinux() && NativeLibrary.TryLoad("libc.so.6", out nint library) && NativeLibrary.TryGetExport(library, "mallopt", out nint address))
        {
            var tune = (delegate* unmanaged<int, int, int>)address;
            tune(TrimThreshold, 64 * Megabyte);
            tune(MapThreshold, 16 * Megabyte);
        }
    }
}
