using System.Buffers.Binary;

namespace SaveData;

public abstract partial class File
{
    /// <summary>The 21 bytes before a payload: "YOLT", checksum, length, the time of the save in unix seconds, and a 0.</summary>
    public sealed record Header(CRC CRC, long Timestamp)
    {
        public const int Size = 21;

        private static ReadOnlySpan<byte> MagicNumber => "YOLT"u8;

        /// <summary>Nothing when the bytes do not start like a save file.</summary>
        public static Header? Parse(ReadOnlySpan<byte> copy) => copy.Length >= Size && copy.StartsWith(MagicNumber)
            ? new Header(
                new CRC(BinaryPrimitives.ReadInt32LittleEndian(copy[4..]), BinaryPrimitives.ReadInt32LittleEndian(copy[8..])),
                BinaryPrimitives.ReadInt64LittleEndian(copy[12..]))
            : null;

        /// <summary>Whether the whole payload is there and the time is one that a calendar has.</summary>
        public bool Fits(ReadOnlySpan<byte> copy) =>
            CRC.Length >= 0 && CRC.Length <= copy.Length - Size
            && Timestamp >= DateTimeOffset.MinValue.ToUnixTimeSeconds() && Timestamp <= DateTimeOffset.MaxValue.ToUnixTimeSeconds();

        public byte[] ToBytes()
        {
            var bytes = new byte[Size];
            MagicNumber.CopyTo(bytes);
            BinaryPrimitives.WriteInt32LittleEndian(bytes.AsSpan(4), CRC.Checksum);
            BinaryPrimitives.WriteInt32LittleEndian(bytes.AsSpan(8), CRC.Length);
            BinaryPrimitives.WriteInt64LittleEndian(bytes.AsSpan(12), Timestamp);
            return bytes;
        }
    }
}
