/*
 * Keeps texts by path and asks them before the source below: an entry with text replaces the file
 * there, an entry with null hides it, and a path without an entry falls through.
 */
namespace Engine;

/// <summary>Content in memory, laid over another source if there is one.</summary>
public sealed class MemoryContentSource(IContentSource? below = null) : IContentSource
{
    private readonly Dictionary<string, (string? Text, long Stamp)> m_Files = [];
    private long m_Writes;

    /// <summary>
    /// Each write raises the sum by one, even if it repeats the same text.
    /// </summary>
    public long Version => m_Writes + (below?.Version ?? 0);

    /// <summary>No text hides the file.</summary>
    public void Write(string file, string? text) => m_Files[file] = (text, ++m_Writes);

    public IEnumerable<string> List() =>
        m_Files.Keys.Union(below?.List() ?? []).Where(file => !m_Files.TryGetValue(file, out var own) || own.Text != null);

    public string? Read(string file) => m_Files.TryGetValue(file, out var own) ? own.Text : below?.Read(file);

    public long Stamp(string file) => m_Files.TryGetValue(file, out var own) ? own.Stamp : below?.Stamp(file) ?? 0;
}
