/*
 * Keeps its pickups sorted by Z, with an index to the one due next. Pickups have to be registered
 * before collecting begins, since a later insert can shift who is due. A collected pickup reports
 * to OnPickedUp, then passes the outcome to all members through SetGroupActive.
 */
namespace Zimbler.Level;

/// <summary>A coin set. Collected whole and front to back, it pays the points of the awarder beside it.</summary>
public sealed class PickupGroup : Component
{
    private readonly List<GroupablePickup> m_Pickups = [];
    private ScoreAwarder? m_ScoreAwarder;
    /// <summary>
    /// Equals Count once the set is complete. A skipped pickup holds it back, so those behind it
    /// answer false.
    /// </summary>
    private int m_NextPickedUp;

    public int Count => m_Pickups.Count;

    public void RegisterPickup(GroupablePickup pickup)
    {
        if (pickup.Initialize(this))
        {
            // Equal Z goes behind: with 10, 20, 30 a new 20 lands at index 2.
            int beyond = m_Pickups.FindIndex(member => member.Transform.Position.Z > pickup.Transform.Position.Z);
            m_Pickups.Insert(beyond < 0 ? Count : beyond, pickup);
        }
    }

    public int IndexOf(GroupablePickup pickup) => m_Pickups.IndexOf(pickup);

    /// <summary>Answers whether it was the one to take next.</summary>
    public bool OnPickedUp(GroupablePickup pickup)
    {
        if (m_NextPickedUp >= Count || m_Pickups[m_NextPickedUp] != pickup)
        {
            return false;
        }

        if (++m_NextPickedUp < Count)
        {
            (m_Pickups[m_NextPickedUp] as PickupModelCoin)?.SetNextCoin();
        }
        else if (m_ScoreAwarder != null)
        {
            m_ScoreAwarder.Award(pickup.GetPosition(), percentageTier: -1);
            pickup.OnPickupGroupComplete();
        }

        return true;
    }

    public void SetGroupActive(bool active)
    {
        foreach (GroupablePickup member in m_Pickups)
        {
            member.OnSetGroupActive(active);
        }
    }

    protected override void OnCreate() => m_ScoreAwarder = GetComponent<ScoreAwarder>();
}
