namespace Engine;

/// <summary>The shipped content, and beside it the files of the archives that are loaded.</summary>
internal sealed class BundledContentSource(IContentSource shipped) : IContentSource
{
    private readonly List<Dictionary<string, string>> m_Archives = [];
    private Dictionary<string, string> m_Bundled = [];

    public long Version => shipped.Version;

    public bool IsBundled(string file) => m_Bundled.ContainsKey(file);

    public void Mount(Dictionary<string, string> archive) => m_Archives.Add(archive);

    public void Unmount(Dictionary<string, string> archive) => m_Archives.Remove(archive);

    public IEnumerable<string> List() => Join([.. shipped.List()]);

    /// <summary>Settles anew which of the archives' files count, and answers them together with the shipped ones.</summary>
    public IEnumerable<string> Join(List<string> shippedFiles)
    {
        // Content is asked for without the extension, so another extension would be a way to take a shipped file's place.
        HashSet<string> taken = m_Archives.Count == 0 ? [] : [.. shippedFiles.Select(file => Path.ChangeExtension(file, null))];
        m_Bundled = m_Archives.SelectMany(archive => archive)
            .Where(file => !taken.Contains(Path.ChangeExtension(file.Key, null)))
            .DistinctBy(file => file.Key)
            .ToDictionary();
        return shippedFiles.Concat(m_Bundled.Keys);
    }

    public string? Read(string file) => m_Bundled.GetValueOrDefault(file) ?? shipped.Read(file);

    public long Stamp(string file) => IsBundled(file) ? -1 : shipped.Stamp(file);
}
