/*
 * Turns single values into bytes and back, with nothing in the stream to tell which value comes
 * next, so reads must follow the order and types of the writes. Public methods convert, and the
 * private Write and Read move the bytes and feed the same chunks to the CRC when one is set. A
 * false result from a read means that its value must not be used.
 */
using System.Buffers.Binary;
using System.Text;

namespace Zimbler.Data;

/// <summary>Little-endian values; a text is its byte count and its UTF-8 bytes. Names and scopes take no room.</summary>
public sealed class BinarySerialiser : Serialiser
{
    public override bool WriteBool(string name, bool value, Stream stream) => Write([value ? (byte)1 : (byte)0], stream);

    public override bool WriteByte(string name, byte value, Stream stream) => Write([value], stream);

    public override bool WriteInt(string name, int value, Stream stream)
    {
        Span<byte> bytes = stackalloc byte[sizeof(int)];
        BinaryPrimitives.WriteInt32LittleEndian(bytes, value);
        return Write(bytes, stream);
    }

    /// <summary>
    /// Stores the exact bit pattern as an int: 1.0f is 0x3F800000, so the bytes are 00 00 80 3F.
    /// </summary>
    public override bool WriteFloat(string name, float value, Stream stream) =>
        WriteInt(name, BitConverter.SingleToInt32Bits(value), stream);

    public override bool WriteLong(string name, long value, Stream stream)
    {
        Span<byte> bytes = stackalloc byte[sizeof(long)];
        BinaryPrimitives.WriteInt64LittleEndian(bytes, value);
        return Write(bytes, stream);
    }

    public override bool WriteString(string name, string value, Stream stream)
    {
        byte[] bytes = Encoding.UTF8.GetBytes(value);
        // The count is of bytes, not characters: "é" gives 2, then C3 A9. Count and text are two
        // CRC chunks, also when the text is empty, and ReadString cuts them alike.
        return WriteInt(name, bytes.Length, stream) && Write(bytes, stream);
    }

    public override bool StartWriteScope(string name, Stream stream) => true;

    public override bool EndWriteScope(string name, Stream stream) => true;

    public override bool ReadBool(string name, out bool value, Stream stream)
    {
        bool read = ReadByte(name, out byte number, stream);
        // Any byte but 0 counts as true, though WriteBool stores only 0 or 1.
        value = number != 0;
        return read;
    }

    public override bool ReadByte(string name, out byte value, Stream stream)
    {
        value = 0;
        return Read(new Span<byte>(ref value), stream);
    }

    public override bool ReadInt(string name, out int value, Stream stream)
    {
        Span<byte> bytes = stackalloc byte[sizeof(int)];
        bool read = Read(bytes, stream);
        value = BinaryPrimitives.ReadInt32LittleEndian(bytes);
        return read;
    }

    public override bool ReadFloat(string name, out float value, Stream stream)
    {
        bool read = ReadInt(name, out int bits, stream);
        value = BitConverter.Int32BitsToSingle(bits);
        return read;
    }

    public override bool ReadLong(string name, out long value, Stream stream)
    {
        Span<byte> bytes = stackalloc byte[sizeof(long)];
        bool read = Read(bytes, stream);
        value = BinaryPrimitives.ReadInt64LittleEndian(bytes);
        return read;
    }

    /// <summary>
    /// Needs a stream that supports Length and Position. With 10 bytes left after the count, a
    /// count of 10 is accepted and 11 refused before anything is allocated.
    /// </summary>
    public override bool ReadString(string name, out string value, Stream stream)
    {
        value = "";

        // A damaged count must not reserve gigabytes.
        if (!ReadInt(name, out int count, stream) || count < 0 || count > stream.Length - stream.Position)
        {
            return false;
        }

        var bytes = new byte[count];
        bool read = Read(bytes, stream);
        value = Encoding.UTF8.GetString(bytes);
        return read;
    }

    public override bool StartReadScope(string name, Stream stream) => true;

    public override bool EndReadScope(string name, Stream stream) => true;

    private bool Write(ReadOnlySpan<byte> chunk, Stream stream)
    {
        stream.Write(chunk);
        CRC?.Add(chunk);
        return true;
    }

    private bool Read(Span<byte> chunk, Stream stream)
    {
        // A short read leaves the CRC untouched, but the stream has still moved past the bytes it
        // gave.
        if (stream.Read(chunk) < chunk.Length)
        {
            return false;
        }

        CRC?.Add(chunk);
        return true;
    }
}
