using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// The running components of one kind, oldest first. They add themselves when enabled and remove themselves when disabled,
/// also in the middle of a walk: the list itself changes only in <see cref="Settle"/>. Keep it in a static field.
/// </summary>
public sealed class LiveList<T>
    where T : Component
{
    private readonly List<T> m_Settled = [];
    private readonly HashSet<T> m_Members = [];
    private int m_SettledAtBurial;
    private bool m_Changed;

    public LiveList() => World.OnReset(() =>
    {
        m_Settled.Clear();
        m_Members.Clear();
    });

    /// <summary>Of the list as it was last settled.</summary>
    internal T this[int index] => m_Settled[index];

    public void Add(T component) => m_Changed |= m_Members.Add(component);

    public void Remove(T component) => m_Changed |= m_Members.Remove(component);

    /// <summary>Those that run now. A walk that calls into components must skip what has stopped <see cref="Component.IsRunning"/> since.</summary>
    public ReadOnlySpan<T> Settle()
    {
        // The destroyed are gone at once, although their disabled callback comes only at the end of the frame.
        if (m_Changed || m_SettledAtBurial != Graveyard.Burials)
        {
            m_Changed = false;
            m_SettledAtBurial = Graveyard.Burials;
            m_Settled.Clear();
            foreach (T member in m_Members)
            {
                if (!member.IsDestroyed)
                {
                    m_Settled.Add(member);
                }
            }

            CollectionsMarshal.AsSpan(m_Settled).Sort(static (a, b) => a.Id - b.Id);
        }

        return CollectionsMarshal.AsSpan(m_Settled);
    }
}
