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
    private const int FetchPages = 23;
    private const int Megabyte = 1 << 20;

    private static readonly delegate* unmanaged<int, int, int> s_Tune = (delegate* unmanaged<int, int, int>)Find("mallopt");
    private static readonly delegate* unmanaged<nint, int> s_Trim = (delegate* unmanaged<nint, int>)Find("malloc_trim");

    private static readonly delegate* unmanaged<nint, nint, int, int> s_Advise = (delegate* unmanaged<nint, nint, int, int>)Find("madvise");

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
    /// Has the system hand over now what that driver will want for its largest frames. It takes its time over each page that is touched,
    /// and the first picture of the map would touch a thousand. For behind a cover, when all is loaded, as loading needs memory too.
    /// </summary>
    public static void FetchMemoryForFrames()
    {
        const int Room = 24 * Megabyte;

        // The driver takes it in such pieces.
        const int Piece = Megabyte / 16;
        if (s_Tune == null)
        {
            return;
        }

        Span<nint> pieces = stackalloc nint[Room / Piece];
        foreach (ref nint piece in pieces)
        {
            piece = (nint)NativeMemory.Alloc(Piece);
            nint page = piece & -Environment.SystemPageSize;
            if (s_Advise == null || s_Advise(page, piece + Piece - page, FetchPages) != 0)
            {
                // Older systems only know the slow way.
                NativeMemory.Clear((void*)piece, Piece);
            }
        }

        foreach (nint piece in pieces)
        {
            NativeMemory.Free((void*)piece);
        }
    }

    private static nint Find(string name) =>
        OperatingSystem.IsLinux() && NativeLibrary.TryLoad("libc.so.6", out nint library) && NativeLibrary.TryGetExport(library, name, out nint address) ? address : 0;
}
