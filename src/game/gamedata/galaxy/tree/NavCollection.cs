using System.Collections;

namespace Zimbler.Data;

/// <summary>A node with children. Enumerating it passes over elements that the data left empty.</summary>
public abstract class NavCollection<CHILD> : INavColletion<CHILD>, IEnumerable<CHILD>
    where CHILD : class
{
    public int Length => Children.Length;

    protected abstract CHILD[]? ChildGroup { get; }

    private CHILD[] Children => ChildGroup ?? [];

    public CHILD this[int index] => Children[index];

    /// <summary>The child at an index that comes from data or a save file; null when there is none.</summary>
    public CHILD? Find(int index) => index >= 0 && index < Length ? this[index] : null;

    public int GetIndex(CHILD child) => Array.IndexOf(Children, child);

    public IEnumerator<CHILD> GetEnumerator() => Children.OfType<CHILD>().GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
