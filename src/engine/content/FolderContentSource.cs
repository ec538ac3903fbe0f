using System.IO.Enumeration;

namespace Engine;

/// <summary>Content in a folder on disk.</summary>
public sealed class FolderContentSource(string folder) : IContentSource
{
    // A boot loads a handful of scenes in a second, and each looks for changed files.
    private const long KnownForMilliseconds = 2000;

    private volatile Dictionary<string, long>? m_Stamps;
    private long m_StampsTakenAt;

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

    public IEnumerable<string> List()
    {
        if (m_Stamps == null || Environment.TickCount64 - m_StampsTakenAt > KnownForMilliseconds)
        {
            m_StampsTakenAt = Environment.TickCount64;
            m_Stamps = Look();
        }

        return m_Stamps.Keys;
    }

    public string? Read(string file)
    {
        try
        {
            return File.ReadAllText(Path.Combine(folder, file));
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            return null;
        }
    }

    public long Stamp(string file) => (m_Stamps ??= Look()).GetValueOrDefault(file);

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
