namespace Engine;

/// <summary>When a request fails for being slow, in seconds of the real-time clock.</summary>
/// <param name="Silence">The longest time without a byte.</param>
/// <param name="Total">The longest time for the whole request.</param>
public sealed record HttpLimits(float Silence = 15f, float Total = float.PositiveInfinity);
