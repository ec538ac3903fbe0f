namespace Engine;

/// <summary>A data folder in memory. Hand the same one to a second world to play "the next start".</summary>
public sealed class MemoryDataFolder : IDataFolder
{
    private readonly SortedDictionary<string, byte[]> m_Files = new(StringComparer.Ordinal);

    public string Location => "(memory)";

    /// <summary>Asked with the path before every change; false makes the change fail like a full disk.</summary>
    public Func<string, bool> AllowsChange { get; set; } = _ => true;

    /// <summary>The files as they are now, in a folder of their own.</summary>
    public MemoryDataFolder Copy()
    {
        var copy = new MemoryDataFolder();
        foreach ((string path, byte[] content) in m_Files)
        {
            // A file's bytes are replaced, never changed, so they can be shared.
            copy.m_Files[path] = content;
        }

        return copy;
    }

    /// <summary>Whether nothing has been written since one of the two was copied from the other.</summary>
    public bool HasSameFiles(MemoryDataFolder other) => m_Files.SequenceEqual(other.m_Files);

    public bool Exists(string path) => m_Files.ContainsKey(DataPath.OfFile(path));

    public IReadOnlyList<string> List(string folder)
    {
        string prefix = DataPath.PrefixOf(folder);
        return m_Files.Keys
            .Where(path => path.StartsWith(prefix, StringComparison.Ordinal) && path.IndexOf('/', prefix.Length) < 0)
            .ToList();
    }

    public byte[]? Read(string path) => m_Files.GetValueOrDefault(DataPath.OfFile(path))?.ToArray();

    public void Replace(string path, ReadOnlySpan<byte> content, string? backupPath = null)
    {
        if (m_Files.TryGetValue(Changing(path), out byte[]? old) && backupPath != null)
        {
            m_Files[Changing(backupPath)] = old;
        }

        m_Files[path] = content.ToArray();
    }

    public void Append(string path, ReadOnlySpan<byte> content) =>
        m_Files[Changing(path)] = [.. m_Files.GetValueOrDefault(path, []), .. content];

    public void Move(string from, string to)
    {
        Changing(to);
        m_Files[to] = m_Files.Remove(Changing(from), out byte[]? content) ? content : throw new FileNotFoundException(null, from);
    }

    public void Delete(string path) => m_Files.Remove(Changing(path));

    private string Changing(string path) =>
        AllowsChange(DataPath.OfFile(path)) ? path : throw new IOException("No space left on device.");
}
