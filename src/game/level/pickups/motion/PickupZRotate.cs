/*
 * Each frame advances a clock that is never reset and sets the Z angle: curve value 0.5 times
 * scale 5 gives 2.5 degrees.
 */
namespace Zimbler.Level;

/// <summary>Rocks its object like a cradle.</summary>
public sealed class PickupZRotate : Component
{
    [Authored] private Curve m_ZRotate = null!;
    [Authored] private float m_ZRotateScale = 5f;

    private float _animTime;

    protected override void OnFrame() =>
        Transform.LocalRotation = Rotations.Euler(0f, 0f, m_ZRotate.Evaluate(_animTime += Time.DeltaTime) * m_ZRotateScale);
}
