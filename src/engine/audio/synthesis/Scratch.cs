using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Samples that are only needed for a moment. As an array, a minute of music would be 23 MB of rubbish until the next collection.</summary>
internal sealed unsafe class Scratch(int length) : IDisposable
{
    /// <summary>2 MB. The C library keeps smaller pieces for the thread that has freed them, and sounds are made on many threads.</summary>
    private const int LeastLength = 1 << 19;

    private readonly void* m_Memory = NativeMemory.AllocZeroed((nuint)Math.Max(length, LeastLength), sizeof(float));

    public Span<float> Samples => new(m_Memory, length);

    public void Dispose() => NativeMemory.Free(m_Memory);
}
