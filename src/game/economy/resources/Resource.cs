namespace Zimbler.Economy;

/// <summary>What a pickup or an enemy can leave behind.</summary>
public enum Resource
{
    /// <summary>An entry that was never set.</summary>
    Nan,
    Resource1,
    Resource2,
    Resource3,

    /// <summary>A real outcome: nothing drops.</summary>
    None,
}
