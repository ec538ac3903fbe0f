namespace Zimbler.Hub;

/// <summary>Something that the player has to achieve before a room can grow.</summary>
public abstract class UpgradeCriteria : Asset
{
    public abstract string? GetName { get; }

    public abstract bool CriteriaCompleted { get; }

    public override string ToString() => GetName ?? "(Missing Name)";
}
