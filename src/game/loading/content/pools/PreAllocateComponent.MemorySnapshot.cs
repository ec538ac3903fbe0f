/*
 * Captures the process's memory figures as one value, so that the reading kept from creation can
 * be shown beside a fresh one. Take gathers them from the collector and the process without
 * forcing a collection, and Lines turns them into text for the debug window.
 */
namespace Zimbler.Loading;

public sealed partial class PreAllocateComponent
{
    /// <summary>The memory of one moment, in bytes.</summary>
    public readonly record struct MemorySnapshot(
        long m_ProfilerUsedSize,
        long m_ProfilerHeapSize,
        long m_ProfilerTotalAlloc,
        long m_ProfilerTotalReserved,
        long m_GCTotalMemory,
        long m_ProfilerUsedHeapSize)
    {
        /// <summary>What a box of the debug window lists.</summary>
        public string[] Lines =>
        [
            $"Heap: {Megabytes(m_ProfilerUsedSize)} / {Megabytes(m_ProfilerHeapSize)}",
            $"Total: {Megabytes(m_ProfilerTotalAlloc)} / {Megabytes(m_ProfilerTotalReserved)}",
            $"Used Size (Profile only): {Megabytes(m_ProfilerUsedHeapSize)}",
            $"GC Total Memory: {Megabytes(m_GCTotalMemory)}",
        ];

        /// <summary>The collector's own figures are those of its last run; the totals are the whole process's.</summary>
        public static MemorySnapshot Take()
        {
            GCMemoryInfo collector = GC.GetGCMemoryInfo();
            long inUse = GC.GetTotalMemory(forceFullCollection: false);
            using var process = System.Diagnostics.Process.GetCurrentProcess();
            // The committed size dates from the last collection and can lag behind the bytes now
            // in use, so the larger of the two is kept. The totals do the same, so the first
            // number of a Heap or Total line never exceeds the second.
            return new MemorySnapshot(
                m_ProfilerUsedSize: inUse,
                m_ProfilerHeapSize: Math.Max(inUse, collector.TotalCommittedBytes),
                m_ProfilerTotalAlloc: process.WorkingSet64,
                m_ProfilerTotalReserved: Math.Max(process.WorkingSet64, process.PrivateMemorySize64),
                m_GCTotalMemory: inUse,
                m_ProfilerUsedHeapSize: collector.HeapSizeBytes - collector.FragmentedBytes);
        }

        /// <summary>
        /// Counts 1024 * 1024 bytes to the megabyte, with a point in every culture: 1572864 bytes
        /// give "1.50mb".
        /// </summary>
        private static string Megabytes(long bytes) => FormattableString.Invariant($"{bytes / 1024.0 / 1024.0:f2}mb");
    }
}
