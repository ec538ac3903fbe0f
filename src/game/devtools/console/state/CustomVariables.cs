namespace Zimbler.DevTools;

/// <summary>A slider on the User tab.</summary>
public sealed record CustomVariables(string Name, float Min, float Max, Action<float>? Callback)
{
    public float Value { get; set; }
}
