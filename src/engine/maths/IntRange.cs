namespace Engine;

/// <summary>Two ends of a range of whole numbers; in content <c>[min, max]</c>, or one number for both.</summary>
public record struct IntRange(int Min, int Max);
