namespace Engine;

/// <summary>How a track arrives at a key from the one before.</summary>
public enum Ease
{
    /// <summary>One flowing curve through all keys, which rests at the ends and never swings past a key.</summary>
    Smooth,
    Linear,

    /// <summary>Holds the earlier value and jumps at the key.</summary>
    Step,

    /// <summary>Starts slowly.</summary>
    In,

    /// <summary>Arrives slowly.</summary>
    Out,

    /// <summary>Overshoots once.</summary>
    Back,

    /// <summary>Overshoots and wobbles to rest.</summary>
    Spring,
}
