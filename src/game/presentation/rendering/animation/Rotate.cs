namespace Zimbler.Presentation;

/// <summary>Turns its object about its own axes.</summary>
public sealed class Rotate : Component
{
    /// <summary>Degrees a second.</summary>
    public Vector3 rotateSpeed;

    /// <summary>Each time it is switched on, it jumps ahead by a random share of these degrees.</summary>
    public Vector3 randomEnableOffset;

    protected override void OnEnable()
    {
        if (randomEnableOffset != Vector3.Zero)
        {
            Transform.Rotate(randomEnableOffset * Chance.Value);
        }
    }

    protected override void OnFrame() => Transform.Rotate(rotateSpeed * Time.DeltaTime);
}
