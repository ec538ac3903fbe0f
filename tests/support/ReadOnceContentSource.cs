using System.Collections.Concurrent;

namespace Tests;

/// <summary>Content as it was when the tests began. Each file is read once for all their worlds.</summary>
internal sealed class ReadOnceContentSource(IContentSource below) : IContentSource
{
    private readonly string[] m_Files = [.. below.List()];
    private readonly ConcurrentDictionary<string, string?> m_Texts = new();

    public long Version => 1;

    public IEnumerable<string> List() => m_Files;

    public string? Read(string file) => m_Texts.GetOrAdd(file, below.Read);

    public long Stamp(string file) => below.Stamp(file);
}
