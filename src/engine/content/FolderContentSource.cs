using System.IO.Enumeration;
using System.Text;

namespace Engine;

/// <summary>Content in a folder on disk.</summary>
public sealed class FolderContentSource(string folder) : IContentSource
{
    // Where the system does not tell of changes. A boot loads a handful of scenes in a second, and each asks.
    private const long KnownForMilliseconds = 2000;

    private volatile Dictionary<string, long>? m_Stamps;
    private long m_StampsTakenAt;
    private volatile FileSystemWatcher? m_Watcher;
    private volatile bool m_HasChanged;

    /// <summary>The nearest "content" folder at or above the program: the published copy, or the checkout's own.</summary>
    public static FolderContentSource NearProgram()
    {
        for (var at = new DirectoryInfo(AppContext.BaseDirectory); at != null; at = at.Parent)
        {
            string candidate = Path.Combine(at.FullName, "content");
            if (File.Exists(Path.Combine(candidate, "layers.json")))
            {
                return new FolderContentSource(candidate);
            }
        }

        throw new DirectoryNotFoundException($"There is no content folder at or above {AppContext.BaseDirectory}.");
    }

    /// <summary>The folder beside this one that may hold packed bundles.</summary>
    public string LocalBundlesFolder => Path.Join(folder, "..", LocalBundles.FolderName);

    /// <summary>Counts how often the folder was looked through. That takes longer than a frame, so it is only done when there is a reason.</summary>
    public long Version
    {
        get
        {
            if (field == 0 || m_HasChanged || (m_Watcher == null && Environment.TickCount64 - m_StampsTakenAt > KnownForMilliseconds))
            {
                m_HasChanged = false;
                m_Stamps = Look();
                m_StampsTakenAt = Environment.TickCount64;
                if (++field == 1)
                {
                    Task.Run(Watch);
                }
            }

            return field;
        }
    }

    public IEnumerable<string> List() => (m_Stamps ??= Look()).Keys;

    public string? Read(string file)
    {
        try
        {
            // A reader of texts makes twenty kilobytes of rubbish for each of them, and a boot reads thousands.
            ReadOnlySpan<byte> text = File.ReadAllBytes(Path.Combine(folder, file));
            return Encoding.UTF8.GetString(text.StartsWith(Encoding.UTF8.Preamble) ? text[Encoding.UTF8.Preamble.Length..] : text);
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            return null;
        }
    }

    public long Stamp(string file) => (m_Stamps ??= Look()).GetValueOrDefault(file);

    private void Watch()
    {
        var watcher = new FileSystemWatcher(folder) { IncludeSubdirectories = true };
        watcher.Changed += Note;
        watcher.Created += Note;
        watcher.Deleted += Note;
        watcher.Renamed += Note;
        watcher.Error += (_, _) => m_HasChanged = true;
        try
        {
            watcher.EnableRaisingEvents = true;

            // Something may have changed just before.
            Dictionary<string, long> now = Look(), known = m_Stamps!;
            if (now.Count != known.Count || now.Except(known).Any())
            {
                m_HasChanged = true;
            }

            m_Watcher = watcher;
        }
        catch (IOException)
        {
            // The system watches no more folders for this user.
            watcher.Dispose();
        }

        void Note(object sender, FileSystemEventArgs change) => m_HasChanged = true;
    }

    private Dictionary<string, long> Look()
    {
        var files = new FileSystemEnumerable<(string Name, long Stamp)>(
            folder,
            static (ref file) => (NameOf(ref file), file.LastWriteTimeUtc.Ticks),
            new EnumerationOptions { RecurseSubdirectories = true, AttributesToSkip = 0 })
        {
            ShouldIncludePredicate = static (ref file) => !file.IsDirectory,
        };
        return files.ToDictionary(file => file.Name, file => file.Stamp);
    }

    private static string NameOf(ref FileSystemEntry file) =>
        Path.Join(file.Directory[file.RootDirectory.Length..], file.FileName).Replace('\\', '/').TrimStart('/');
}
