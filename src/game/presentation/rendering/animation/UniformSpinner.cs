namespace Zimbler.Presentation;

/// <summary>Spins its object by the game's clock, so that all spinners turn in step, whenever they appeared.</summary>
public sealed class UniformSpinner : Component
{
    [Authored] private float m_SpinsPerSecond = 0.5f;

    /// <summary>Turns by which it is ahead of the others.</summary>
    [Authored]
    public float RotationOffset { get; set; }

    protected override void OnFrame()
    {
        double turns = (Time.PreciseNow * m_SpinsPerSecond) + RotationOffset;
        Transform.LocalRotation = Rotations.Euler(0, (float)(turns % 1 * 360), 0);
    }
}
