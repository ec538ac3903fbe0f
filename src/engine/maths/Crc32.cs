/*
 * Computes the reflected CRC-32 one bit at a time, without a table.
 */
namespace Engine;

/// <summary>The checksum of zip archives and PNG pictures.</summary>
public static class Crc32
{
    public static uint Of(ReadOnlySpan<byte> bytes)
    {
        uint crc = uint.MaxValue;
        foreach (byte value in bytes)
        {
            crc ^= value;
            for (int bit = 0; bit < 8; bit++)
            {
                // The polynomial is mixed in only when the bit shifted out is 1.
                crc = (crc >> 1) ^ ((crc & 1) * 0xEDB88320);
            }
        }

        return ~crc;
    }
}
