namespace Tests;

public enum Pastime
{
    /// <summary>From the descent in the beam to the landing on the finish.</summary>
    Levels,

    /// <summary>From the finish until the hub shows.</summary>
    Summaries,

    /// <summary>Whatever the game shows unasked: the beats, a sector's reward, new beans, a guest's arrival.</summary>
    Story,

    /// <summary>What he does of his own accord, aboard and with the map's missions.</summary>
    Errands,

    /// <summary>From the scanner to the descent.</summary>
    Map,

    Booting,

    WaitingForLives,
}
