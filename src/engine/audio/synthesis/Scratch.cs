using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Samples that are only needed for a moment. As an array, a minute of music would be 23 MB of rubbish until the next collection.</summary>
internal sealed unsafe class Scratch(int length) : IDisposable
{
    private readonly void* m_Memory = NativeMemory.AllocZeroed((nuint)length, sizeof(float));

    public Span<float> Samples => new(m_Memory, length);

    public void Dispose() => NativeMemory.Free(m_Memory);
}
