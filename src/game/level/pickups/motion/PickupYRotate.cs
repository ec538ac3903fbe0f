/*
 * Each frame advances a clock that is never reset and sets the Y angle: curve value 0.5 times
 * scale 5 gives 2.5 degrees.
 */
namespace Zimbler.Level;

/// <summary>Swings its object from side to side.</summary>
public sealed class PickupYRotate : Component
{
    [Authored] private Curve m_YRotate = null!;
    [Authored] private float m_YRotateScale = 5f;

    private float _animTime;

    protected override void OnFrame() =>
        Transform.LocalRotation = Rotations.Euler(0f, m_YRotate.Evaluate(_animTime += Time.DeltaTime) * m_YRotateScale, 0f);
}
