namespace Zimbler.Data;

/// <summary>What the save files need of a stream beyond what it has.</summary>
public static class StreamExtensions
{
    public static void CopyTo(this Stream source, Stream destination, int blockSize, bool fromStart)
    {
        if (fromStart)
        {
            source.Position = 0;
        }

        source.CopyTo(destination, blockSize);
    }

    public static byte[] ReadAllAndClose(this Stream source)
    {
        using (source)
        {
            var bytes = new byte[source.Length - source.Position];
            source.ReadExactly(bytes);
            return bytes;
        }
    }
}
