/*
 * Compresses the pixel rows into memory first, then joins the signature and three chunks, because
 * a chunk states its length ahead of its data.
 */
using System.Buffers.Binary;
using System.IO.Compression;
using System.Runtime.InteropServices;

namespace Zimbler.Foundation;

/// <summary>Writes PNG pictures without the window's library, which game code cannot reach.</summary>
public static class Png
{
    /// <summary>The pixels run row by row from the bottom, as textures keep them.</summary>
    public static byte[] Encode(int width, int height, Colour32[] pixels)
    {
        const byte BitsPerChannel = 8, ColourWithAlpha = 6, NoFilter = 0;
        using var rows = new MemoryStream();
        // The packer must be closed before rows is read, since closing writes the last compressed
        // bytes; ToArray still works on the closed stream.
        using (var packer = new ZLibStream(rows, CompressionLevel.Optimal))
        {
            // PNG wants the top row first, so the loop starts at the last one.
            for (int y = height - 1; y >= 0; y--)
            {
                packer.WriteByte(NoFilter);
                packer.Write(MemoryMarshal.AsBytes(pixels.AsSpan(y * width, width)));
            }
        }

        return
        [
            0x89, .. "PNG\r\n\u001a\n"u8,
            .. Chunk([.. "IHDR"u8, .. BigEndian((uint)width), .. BigEndian((uint)height), BitsPerChannel, ColourWithAlpha, 0, 0, 0]),
            .. Chunk([.. "IDAT"u8, .. rows.ToArray()]),
            .. Chunk([.. "IEND"u8]),
        ];
    }

    /// <summary>
    /// The length leaves out the four name bytes, but the checksum covers them: IEND has length 0.
    /// </summary>
    private static byte[] Chunk(byte[] nameAndData) =>
        [.. BigEndian((uint)nameAndData.Length - 4), .. nameAndData, .. BigEndian(Crc32.Of(nameAndData))];

    private static byte[] BigEndian(uint value)
    {
        byte[] bytes = new byte[sizeof(uint)];
        BinaryPrimitives.WriteUInt32BigEndian(bytes, value);
        return bytes;
    }
}
