namespace Zimbler.Level;

/// <summary>A pickup that can belong to sets. The first that it joins is its main one.</summary>
public abstract class GroupablePickup : LevelPickup
{
    private readonly List<PickupGroup> m_PickupGroups = [];

    /// <summary>Its place in its main set; -1 without one.</summary>
    public int GroupIdx => m_PickupGroups.Count > 0 ? m_PickupGroups[0].IndexOf(this) : -1;

    public int GroupPickupCount => m_PickupGroups.Count > 0 ? m_PickupGroups[0].Count : -1;

    /// <summary>False when it is in that set already.</summary>
    public bool Initialize(PickupGroup? group)
    {
        if (group == null || m_PickupGroups.Contains(group))
        {
            return false;
        }

        m_PickupGroups.Add(group);
        return true;
    }

    public override void OnPickup()
    {
        bool inOrder = m_PickupGroups.Count > 0;
        foreach (PickupGroup group in m_PickupGroups)
        {
            inOrder &= group.OnPickedUp(this);
        }

        bool goesOn = inOrder && GroupPickupCount != GroupIdx + 1;
        foreach (PickupGroup group in m_PickupGroups)
        {
            group.SetGroupActive(goesOn);
        }

        OnPickupOrdered(inOrder);
        base.OnPickup();
    }

    /// <summary>Where the points of a completed set appear.</summary>
    public virtual Vector3 GetPosition() => Transform.Position;

    public abstract void OnPickupOrdered(bool inOrder);

    public abstract void OnSetGroupActive(bool active);

    public abstract void OnPickupGroupComplete();
}
