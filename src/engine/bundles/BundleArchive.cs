using System.IO.Compression;
using System.Text;

namespace Engine;

/// <summary>A packed bundle: a zip archive of content files under their paths. It is only ever read in memory.</summary>
public static class BundleArchive
{
    /// <summary>The most bytes that a bundle may unpack to: a small archive can hold any number of them.</summary>
    public const int LargestContent = 32 * 1024 * 1024;

    private static readonly DateTimeOffset s_Date = new(2000, 1, 1, 0, 0, 0, TimeSpan.Zero);

    /// <summary>Equal files give equal bytes, in whatever order and whenever they are packed.</summary>
    public static byte[] Pack(IReadOnlyDictionary<string, string> files)
    {
        using var bytes = new MemoryStream();
        using (var archive = new ZipArchive(bytes, ZipArchiveMode.Create))
        {
            foreach (string file in files.Keys.Order(StringComparer.Ordinal))
            {
                ZipArchiveEntry entry = archive.CreateEntry(file);
                entry.LastWriteTime = s_Date;
                using Stream stream = entry.Open();
                stream.Write(Encoding.UTF8.GetBytes(files[file]));
            }
        }

        return bytes.ToArray();
    }

    /// <summary>The texts by path; none if it is no archive, is too large, an entry is damaged, or a path could lead anywhere else.</summary>
    public static Dictionary<string, string>? Read(byte[]? bytes)
    {
        try
        {
            using var archive = new ZipArchive(new MemoryStream(bytes ?? []), ZipArchiveMode.Read);
            return archive.Entries.Sum(entry => entry.Length) > LargestContent
                ? null
                : archive.Entries.ToDictionary(entry => DataPath.OfFile(entry.FullName), ReadEntry);
        }
        catch (Exception)
        {
            // Whatever bytes from outside do to the library, somebody waits for the answer.
            return null;
        }
    }

    private static string ReadEntry(ZipArchiveEntry entry)
    {
        // The library hands out whatever the entry inflates to, which may be more than it says.
        var content = new byte[entry.Length];
        using Stream stream = entry.Open();
        stream.ReadExactly(content);
        return stream.ReadByte() < 0 && Crc32.Of(content) == entry.Crc32 ? Encoding.UTF8.GetString(content).TrimStart('\uFEFF') : throw new InvalidDataException();
    }
}
