using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Desktop;

/// <summary>
/// Without a graphics card the driver takes several megabytes for each frame and frees them at its end. The C library of most Linux
/// systems hands those back at once, and fetching them anew costs up to half of a frame. This has it keep a little more while the game plays.
/// </summary>
internal static unsafe class NativeHeap
{
    private const int TrimThreshold = -1;
    private const int MapThreshold = -3;
    private const int MostHeaps = -8;
    private const int Megabyte = 1 << 20;
    private const int Piece = Megabyte / 16;

    private static readonly delegate* unmanaged<int, int, int> s_Tune = (delegate* unmanaged<int, int, int>)Find("mallopt");
    private static readonly delegate* unmanaged<nint, int> s_Trim = (delegate* unmanaged<nint, int>)Find("malloc_trim");

    // The driver takes it in such pieces.
    private static readonly nint[] s_Pieces = new nint[20 * Megabyte / Piece];

    public static void KeepFreedMemory()
    {
        if (s_Tune != null)
        {
            s_Tune(TrimThreshold, 64 * Megabyte);
            s_Tune(MapThreshold, 2 * Megabyte);

            // By default each thread gets one of its own, and keeps there what it has freed: together some sixty megabytes.
            s_Tune(MostHeaps, 2);
        }
    }

    /// <summary>What loading and drawing have left free between what is in use.</summary>
    public static void GiveBackFreedMemory()
    {
        if (s_Trim != null)
        {
            s_Trim(0);
        }
    }

    /// <summary>
    /// Has the system hand over ahead of time what that driver will want for its largest frames. It takes its time over each page that is
    /// touched, and a screen that opens touches thousands.
    /// </summary>
    /// <returns>Whether all of it is there, or else the time was too short.</returns>
    public static bool FetchMemoryForFrames(double milliseconds)
    {
        if (s_Tune == null)
        {
            return true;
        }

        long start = Stopwatch.GetTimestamp();
        foreach (ref nint piece in s_Pieces.AsSpan())
        {
            piece = (nint)NativeMemory.Alloc(Piece);
        }

        int fetched = 0;
        while (fetched < s_Pieces.Length && Stopwatch.GetElapsedTime(start).TotalMilliseconds < milliseconds)
        {
            byte* piece = (byte*)s_Pieces[fetched++];
            for (int i = 0; i < Piece; i += Environment.SystemPageSize)
            {
                Volatile.Write(ref piece[i], 0);
            }
        }

        foreach (nint piece in s_Pieces)
        {
            NativeMemory.Free((void*)piece);
        }

        return fetched == s_Pieces.Length;
    }

    private static nint Find(string name) =>
        OperatingSystem.IsLinux() && NativeLibrary.TryLoad("libc.so.6", out nint library) && NativeLibrary.TryGetExport(library, name, out nint address) ? address : 0;
}
