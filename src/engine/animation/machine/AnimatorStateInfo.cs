namespace Engine;

/// <summary>How a state stands. The normalised time is 1 at the end of the clip, and grows on.</summary>
public readonly record struct AnimatorStateInfo(string Name, string Tag, float Length, float NormalisedTime);
