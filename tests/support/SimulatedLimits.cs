namespace Tests;

/// <summary>What keeps a simulated player from being perfect.</summary>
/// <param name="Reaction">He knows only what was in view this many seconds ago.</param>
/// <param name="AimError">For each hop he misjudges the whole view by up to this many units across.</param>
/// <param name="MouseSpeed">Window widths a second.</param>
/// <param name="Haste">For each target he takes the moment to shoot to be up to this many seconds sooner or later than it is.</param>
public sealed record SimulatedLimits(float Reaction, float AimError, float MouseSpeed = 1.5f, float Haste = 0f)
{
    public static SimulatedLimits Person { get; } = new(0.25f, 1f, Haste: 0.25f);

    public static SimulatedLimits Clumsy { get; } = new(0.4f, 2f, Haste: 1.5f);
}
