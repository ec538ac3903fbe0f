using System.IO.Compression;
using System.Text;

namespace Engine;

/// <summary>A packed bundle: a zip archive of content files under their paths. It is only ever read in memory.</summary>
public static class BundleArchive
{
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

    /// <summary>The texts by path; none if it is no archive, an entry is damaged, or a path could lead anywhere else.</summary>
    public static Dictionary<string, string>? Read(byte[]? bytes)
    {
        try
        {
            using var archive = new ZipArchive(new MemoryStream(bytes ?? []), ZipArchiveMode.Read);
            return archive.Entries.ToDictionary(entry => DataPath.OfFile(entry.FullName), ReadEntry);
        }
        catch (Exception exception) when (exception is InvalidDataException or IOException or NotSupportedException or ArgumentException)
        {
            return null;
        }
    }

    private static string ReadEntry(ZipArchiveEntry entry)
    {
        using var bytes = new MemoryStream();
        using Stream stream = entry.Open();
        stream.CopyTo(bytes);
        byte[] content = bytes.ToArray();

        // The library hands out whatever the entry inflates to.
        return Crc32.Of(content) == entry.Crc32 ? Encoding.UTF8.GetString(content).TrimStart('\uFEFF') : throw new InvalidDataException();
    }
}
