/*
 * Maps relative paths onto one directory of the disk and lets trouble reach the caller as
 * exceptions. FullPath has DataPath check a path before the disk is touched, and WritablePath also
 * makes the folders above it. Reads and changes run inside WhenFree, which may run the whole
 * lambda again, so each lambda must bear starting over.
 */
namespace Engine;

/// <summary>The data folder on a real disk.</summary>
public sealed class DiskDataFolder(string location) : IDataFolder
{
    /// <summary>
    /// A crash before the rename in Replace leaves a file with this ending. List hides it, and the
    /// next Replace of the same path overwrites it.
    /// </summary>
    private const string UnfinishedSuffix = ".unfinished";

    public string Location { get; } = Path.GetFullPath(location);

    /// <summary>
    /// Runs between two tries on a busy file; null leaves BusyFile to its own short sleep.
    /// </summary>
    internal Action? WaitForOthers { get; init; }

    public bool Exists(string path) => File.Exists(FullPath(path));

    public IReadOnlyList<string> List(string folder)
    {
        // "saves" and "saves/" both give "saves/", so the listed paths can be handed straight back
        // to Read.
        string prefix = DataPath.PrefixOf(folder);
        var directory = new DirectoryInfo(Path.Join(Location, prefix));
        if (!directory.Exists)
        {
            return [];
        }

        return directory.EnumerateFiles()
            .Where(file => file.Extension != UnfinishedSuffix)
            .Select(file => prefix + file.Name)
            .Order(StringComparer.Ordinal)
            .ToList();
    }

    public byte[]? Read(string path)
    {
        byte[]? content = null;
        // A file that vanishes between this check and the read makes the read throw instead of
        // giving null.
        if (Exists(path))
        {
            WhenFree(() => content = File.ReadAllBytes(FullPath(path)));
        }

        return content;
    }

    public void Replace(string path, ReadOnlySpan<byte> content, string? backupPath = null)
    {
        string target = WritablePath(path);
        string unfinished = target + UnfinishedSuffix;
        string? backup = backupPath != null ? WritablePath(backupPath) : null;
        // A lambda cannot capture a span, so the bytes are copied before the first try.
        byte[] bytes = content.ToArray();
        WhenFree(() =>
        {
            using (var stream = new FileStream(unfinished, FileMode.Create, FileAccess.Write, FileShare.None, bufferSize: 0))
            {
                stream.Write(bytes);
                // The bytes must be on the disk before the rename; otherwise a power cut could
                // leave the final name on an incomplete file. The stream is also closed first,
                // because its handle shares the file with nobody.
                stream.Flush(flushToDisk: true);
            }

            // A replacement that failed half way may already have made the old file the backup.
            if (backup != null && File.Exists(target))
            {
                File.Replace(unfinished, target, backup);
            }
            else
            {
                File.Move(unfinished, target, overwrite: true);
            }
        });
    }

    public void Append(string path, ReadOnlySpan<byte> content)
    {
        byte[] bytes = content.ToArray();
        WhenFree(() => File.AppendAllBytes(WritablePath(path), bytes));
    }

    /// <summary>
    /// Only the target's folders are created; a missing source throws.
    /// </summary>
    public void Move(string from, string to) => WhenFree(() => File.Move(FullPath(from), WritablePath(to), overwrite: true));

    public void Delete(string path)
    {
        if (Exists(path))
        {
            WhenFree(() => File.Delete(FullPath(path)));
        }
    }

    private void WhenFree(Action use) => BusyFile.WhenFree(use, WaitForOthers);

    private string FullPath(string path) => Path.Join(Location, DataPath.OfFile(path));

    private string WritablePath(string path)
    {
        string full = FullPath(path);
        // The parent is never null, since DataPath refuses an empty path and the result lies below
        // Location.
        Directory.CreateDirectory(Path.GetDirectoryName(full)!);
        return full;
    }
}
