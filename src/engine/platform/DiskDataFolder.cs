namespace Engine;

/// <summary>The data folder on a real disk.</summary>
public sealed class DiskDataFolder(string location) : IDataFolder
{
    private const string UnfinishedSuffix = ".unfinished";
    private const int TriesOnWindows = 20;
    private const int MillisecondsBetweenTries = 10;

    // Access denied, sharing violation, and the three ways in which replacing a file fails.
    private static readonly int[] s_WindowsInUse = [5, 32, 1175, 1176, 1177];

    public string Location { get; } = Path.GetFullPath(location);

    public bool Exists(string path) => File.Exists(FullPath(path));

    public IReadOnlyList<string> List(string folder)
    {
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

    public byte[]? Read(string path) => Exists(path) ? File.ReadAllBytes(FullPath(path)) : null;

    public void Replace(string path, ReadOnlySpan<byte> content, string? backupPath = null)
    {
        string target = WritablePath(path);
        string unfinished = target + UnfinishedSuffix;
        string? backup = backupPath != null ? WritablePath(backupPath) : null;
        byte[] bytes = content.ToArray();
        WhenFree(() =>
        {
            using (var stream = new FileStream(unfinished, FileMode.Create, FileAccess.Write, FileShare.None, bufferSize: 0))
            {
                stream.Write(bytes);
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

    public void Append(string path, ReadOnlySpan<byte> content) => File.AppendAllBytes(WritablePath(path), content);

    public void Move(string from, string to) => WhenFree(() => File.Move(FullPath(from), WritablePath(to), overwrite: true));

    public void Delete(string path)
    {
        if (Exists(path))
        {
            WhenFree(() => File.Delete(FullPath(path)));
        }
    }

    /// <summary>Windows renames and deletes no file that a virus scanner or a backup has open, which they do for some milliseconds.</summary>
    private static void WhenFree(Action change)
    {
        for (int triesLeft = OperatingSystem.IsWindows() ? TriesOnWindows : 0; ; triesLeft--)
        {
            try
            {
                change();
                return;
            }
            catch (Exception exception) when (triesLeft > 0 && s_WindowsInUse.Contains(exception.HResult & 0xFFFF))
            {
                Thread.Sleep(MillisecondsBetweenTries);
            }
        }
    }

    private string FullPath(string path) => Path.Join(Location, DataPath.OfFile(path));

    private string WritablePath(string path)
    {
        string full = FullPath(path);
        Directory.CreateDirectory(Path.GetDirectoryName(full)!);
        return full;
    }
}
