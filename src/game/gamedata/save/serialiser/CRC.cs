namespace Zimbler.Data;

/// <summary>
/// The checksum and length in a save file's header. Only the last seven bytes reach the checksum,
/// so it finds a layout that does not fit but hardly any damage: that is the work of <see cref="SaveDigests"/>.
/// </summary>
public sealed record CRC
{
    private const int Seed = 5381;

    public CRC(int checksum = 0, int length = 0) => (Checksum, Length) = (checksum, length);

    public int Checksum { get; private set; }

    public int Length { get; private set; }

    /// <summary>Feeds one chunk. The result depends on where chunks begin, so reader and writer must cut alike.</summary>
    public void Add(ReadOnlySpan<byte> chunk)
    {
        Length += chunk.Length;
        Checksum = Hash(Checksum == 0 ? Seed : Checksum, chunk);
    }

    public override int GetHashCode() => Checksum;

    private static int Hash(int checksum, ReadOnlySpan<byte> chunk)
    {
        foreach (byte value in chunk)
        {
            checksum = unchecked((checksum * 32) + value);
        }

        return checksum;
    }
}
