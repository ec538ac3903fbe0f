namespace Engine;

/// <summary>How the machine reaches a network.</summary>
public enum Reachability
{
    None,
    Carrier,
    LocalNetwork,
}
