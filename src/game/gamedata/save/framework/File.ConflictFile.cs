namespace SaveData;

public abstract partial class File
{
    /// <summary>One copy that a load can choose.</summary>
    public sealed class ConflictFile(Header header, byte[] copy, string digest, FileProvider provider)
    {
        public CRC CRC => header.CRC;

        public DateTime Timestamp => DateTimeExtensions.FromUnixTime(header.Timestamp);

        /// <summary>The payload, as long as the header says.</summary>
        public Stream Stream { get; } = new MemoryStream(copy, Header.Size, header.CRC.Length, writable: false);

        internal string Digest => digest;

        internal FileProvider Provider => provider;
    }
}
