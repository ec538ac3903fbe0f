using System.Globalization;

namespace Zimbler.Loading;

/// <summary>Grows the heap once, ahead of play. Its debug window needs the developer tools.</summary>
public sealed partial class PreAllocateComponent : Component
{
    public int m_PreallocMegabytes;

    [Authored] private bool m_ShowDebugWindow;
    private Action? m_CloseDebugWindowAction;

    public bool IsDebugWindowShown => m_ShowDebugWindow;

    /// <summary>The window's text field: a number of megabytes.</summary>
    public string TextEntryAllocate { get; set; } = "";

    public MemorySnapshot StartupMemory { get; private set; }

    /// <summary>Takes that much memory and lets go of it. The flag has no effect.</summary>
    public static void Preallocate(int megabytes, bool forceGarbageCollection)
    {
        Logger.Info("Pre-allocating " + megabytes);
        var heap = new HeapObject[Math.Max(megabytes, 0)];
        for (int i = 0; i < heap.Length; i++)
        {
            heap[i] = new HeapObject();
        }

        GC.KeepAlive(heap);
    }

    public void Preallocate(bool forceGarbageCollection) => Preallocate(m_PreallocMegabytes, forceGarbageCollection: false);

    public void ShowDebugWindow(Action? onClose)
    {
        (m_CloseDebugWindowAction, m_ShowDebugWindow) = (onClose, true);
        TextEntryAllocate = m_PreallocMegabytes.ToString(CultureInfo.InvariantCulture);
    }

    /// <summary>The window's button "Allocate". A text that is no number changes nothing.</summary>
    public void Allocate()
    {
        if (double.TryParse(TextEntryAllocate, CultureInfo.InvariantCulture, out double megabytes) && double.IsFinite(megabytes))
        {
            m_PreallocMegabytes = (int)megabytes;
            Preallocate(forceGarbageCollection: false);
        }
    }

    /// <summary>The window's button "Close &amp; Allocate".</summary>
    public void CloseAndAllocate()
    {
        Allocate();
        m_ShowDebugWindow = false;
        m_CloseDebugWindowAction?.Invoke();
    }

    protected override void OnCreate() => StartupMemory = MemorySnapshot.Take();

    /// <summary>A megabyte in blocks small enough for the ordinary heap.</summary>
    private sealed class HeapObject
    {
        private readonly byte[][] m_Kilobytes = new byte[1024][];

        public HeapObject()
        {
            for (int i = 0; i < m_Kilobytes.Length; i++)
            {
                m_Kilobytes[i] = new byte[1024];
            }
        }
    }
}
