namespace Engine;

/// <summary>Two ends of a range; in content <c>[min, max]</c>, or one number for both.</summary>
public record struct FloatRange(float Min, float Max)
{
    public readonly float Lerp(float t) => Maths.Lerp(Min, Max, t);

    public readonly bool Contains(float value) => value >= Min && value <= Max;
}
