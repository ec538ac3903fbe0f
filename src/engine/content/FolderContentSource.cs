namespace Engine;

/// <summary>Content in a folder on disk.</summary>
public sealed class FolderContentSource(string folder) : IContentSource
{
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

    public IEnumerable<string> List() => Directory.EnumerateFiles(folder, "*", SearchOption.AllDirectories)
        .Select(file => Path.GetRelativePath(folder, file).Replace('\\', '/'));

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

    public long Stamp(string file) => File.GetLastWriteTimeUtc(Path.Combine(folder, file)).Ticks;
}
