namespace Engine;

/// <summary>A list on loan until the end of a <c>using</c>: for snapshots and look-ups that must not allocate.</summary>
public readonly struct Scratch<T> : IDisposable
{
    private static readonly Stack<List<T>> s_Free = new();

    private readonly List<T> m_List;

    private Scratch(List<T> list) => m_List = list;

    public static Scratch<T> Borrow(out List<T> list) => new(list = s_Free.Count > 0 ? s_Free.Pop() : []);

    public void Dispose()
    {
        m_List.Clear();
        s_Free.Push(m_List);
    }
}
