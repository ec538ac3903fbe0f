namespace Zimbler.StandIns;

/// <summary>A pickup that can belong to a coin set. No theme has one yet.</summary>
public abstract class GroupablePickup : Component
{
    public virtual int GroupIdx => -1;

    public virtual int GroupPickupCount => -1;
}
