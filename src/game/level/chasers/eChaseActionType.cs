namespace Zimbler.Level;

/// <summary>What a chaser does once it has landed on a node.</summary>
public enum eChaseActionType
{
    /// <summary>It waits until the hero comes near.</summary>
    Distance,

    /// <summary>It hops on at once.</summary>
    Bounce,

    /// <summary>It waits for a trigger.</summary>
    Trigger,
    Finish,
}
