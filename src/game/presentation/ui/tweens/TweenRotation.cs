/*
 * Blends each Euler angle on its own and without clamping, so 0 to 720 degrees makes two full
 * turns and a curve value above 1 turns past the end.
 */
namespace Zimbler.Presentation;

/// <summary>Turns its object; the angles may span several turns.</summary>
public sealed class TweenRotation : TweenBase
{
    [Authored] private Vector3 m_StartRotation;
    [Authored] private Vector3 m_EndRotation;

    public Vector3 StartRotation { get => m_StartRotation; set => m_StartRotation = value; }

    public Vector3 EndRotation { get => m_EndRotation; set => m_EndRotation = value; }

    protected override void UpdateTween(float curvePos) => Transform.LocalEulerAngles = Maths.LerpUnclamped(m_StartRotation, m_EndRotation, curvePos);
}
