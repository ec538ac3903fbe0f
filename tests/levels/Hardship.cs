namespace Tests;

/// <summary>What can make a run differ from the usual one.</summary>
[Flags]
public enum Hardship
{
    None = 0,
    OtherTimeOfDay = 1,
    Frames30 = 2,
    Frames144 = 4,
    TopSpeed = 8,

    /// <summary>He dies once on each, and has to go on from a stand.</summary>
    EveryCheckpoint = 16,

    /// <summary>It shows the least to the sides, so this is where dangers are watched for.</summary>
    TallWindow = 32,
}
