namespace Zimbler.StandIns;

/// <summary>A coin set. No level has one yet.</summary>
public abstract class PickupGroup : Component
{
    public abstract void RegisterPickup(GroupablePickup pickup);
}
