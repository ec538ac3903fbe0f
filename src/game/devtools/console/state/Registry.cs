namespace Zimbler.DevTools;

/// <summary>Entries by id, listed as they came. A new one takes the place of the one that was removed last.</summary>
public sealed class Registry<T>
    where T : class
{
    private readonly List<(int Id, T Entry)?> m_Places = [];
    private readonly Stack<int> m_Freed = new();

    public IEnumerable<(int Id, T Entry)> Listed => m_Places.Where(place => place != null).Select(place => place!.Value);

    public int Put(int id, T entry)
    {
        int place = PlaceOf(id);
        if (place >= 0 || m_Freed.TryPop(out place))
        {
            m_Places[place] = (id, entry);
        }
        else
        {
            m_Places.Add((id, entry));
        }

        return id;
    }

    public void Remove(int id)
    {
        if (PlaceOf(id) is >= 0 and var place)
        {
            m_Places[place] = null;
            m_Freed.Push(place);
        }
    }

    public void Clear()
    {
        m_Places.Clear();
        m_Freed.Clear();
    }

    private int PlaceOf(int id) => m_Places.FindIndex(place => place?.Id == id);
}
