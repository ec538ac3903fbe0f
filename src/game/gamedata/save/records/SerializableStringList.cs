namespace Zimbler.Data;

/// <summary>A saved list of texts. The serialiser cannot make a text element, so each lies in a record.</summary>
[Version(0, 0, 1)]
public sealed class SerializableStringList
{
    [Saved, Version(0, 0, 1)] private readonly List<StringWrapper> m_List = [];

    public int Count => m_List.Count;

    public string this[int index]
    {
        get => m_List[index].Value;
        set => m_List[index].Value = value;
    }

    public void Add(string text) => m_List.Add(new StringWrapper { Value = text });

    public void AddRange(IEnumerable<string> texts) => m_List.AddRange(texts.Select(text => new StringWrapper { Value = text }));

    public bool Contains(string text) => Find(text) != null;

    /// <summary>Removes the first equal text.</summary>
    public bool Remove(string text) => Find(text) is { } entry && m_List.Remove(entry);

    public int RemoveAll(Predicate<string> match) => m_List.RemoveAll(entry => match(entry.Value));

    public void Clear() => m_List.Clear();

    /// <summary>Replaces the content of the given list by these texts.</summary>
    public void GetStringList(List<string> texts)
    {
        texts.Clear();
        texts.AddRange(m_List.Select(entry => entry.Value));
    }

    private StringWrapper? Find(string text) => m_List.Find(entry => entry.Value == text);

    [Version(0, 0, 1)]
    private sealed class StringWrapper
    {
        [Saved, Version(0, 0, 1)] public string Value = "";
    }
}
